/** Creates the server's collections. Each has the same columns as a table of the database on the learner's device. */
migrate(
  app => {
    const users = app.findCollectionByNameOrId('users');
    // The app shows no names or pictures of learners, so the server doesn't copy them from Google and Apple accounts.
    users.fields.removeByName('name');
    users.fields.removeByName('avatar');
    users.oauth2.mappedFields = { id: '', name: '', username: '', avatarURL: '' };
    users.authToken.duration = 365 * 24 * 60 * 60;
    // Ignores upper and lower case, because phones capitalise the first letter: Ana@example.com is ana@example.com.
    users.indexes = users.indexes.map(index => index.replace(/\(`?email`?\)/, '(email COLLATE NOCASE)'));
    app.save(users);

    const { add, text, integer, real, bool } = require(`${__hooks}/collections.js`).makers(app);

    add(
      'lesson_status',
      [
        text('lesson'),
        text('done_chapters'),
        bool('recap_done'),
        integer('theory_quiz_score'),
        integer('visual_quiz_score'),
        integer('audio_quiz_score'),
      ],
      ['lesson'],
    );
    const quiz = [
      text('lesson'),
      text('quiz_type'),
      text('difficulty'),
      integer('question_count'),
      bool('is_challenge'),
      integer('score'),
      real('duration'),
      integer('timestamp'),
    ];
    add(
      'quiz_activity',
      quiz,
      quiz.map(({ name }) => name),
    );
    add(
      'daily_activity',
      [
        text('date'),
        text('quiz_types'),
        text('themes'),
        integer('question_count'),
        integer('score'),
        real('duration'),
        integer('timestamp'),
      ],
      ['date'],
    );
    const presets = {
      presets_chords: ['chord_types', 'chord_filter', 'chord_sort'],
      presets_arpeggios: ['arpeggio_types', 'arpeggio_positions', 'arpeggio_sort'],
      presets_scales: ['scale_types', 'scale_positions', 'scale_sort'],
      presets_progressions: ['progression_genres', 'progression_filter', 'progression_voicings_preferences'],
    };
    for (const [name, columns] of Object.entries(presets)) {
      add(name, ['name', ...columns].map(text), ['name']);
    }
    add(
      'settings',
      [
        text('theme'),
        text('language'),
        text('chord_startup'),
        text('arpeggio_startup'),
        text('scale_startup'),
        text('progression_startup'),
        integer('quiz_length'),
        text('quiz_difficulty'),
        text('quiz_explanation'),
        text('guitar_synth'),
        bool('consent_crash_report'),
        bool('diagram_lefty'),
        bool('tutorial_done'),
        bool('action_mode'),
        bool('setup_done'),
      ],
      [],
    );
  },
  app => {
    const names = [
      'lesson_status',
      'quiz_activity',
      'daily_activity',
      'presets_chords',
      'presets_arpeggios',
      'presets_scales',
      'presets_progressions',
      'settings',
    ];
    for (const name of names) app.delete(app.findCollectionByNameOrId(name));
  },
);
