/** Ana@example.com and ana@example.com are one learner: a phone's keyboard begins with a capital letter. */
const setCollation = (app, from, to) => {
  const users = app.findCollectionByNameOrId('users');
  users.indexes = users.indexes.map(index => (index.includes('idx_email') ? index.replace(from, to) : index));
  app.save(users);
};

migrate(
  app => setCollation(app, /\(`?email`?\)/, '(email COLLATE NOCASE)'),
  app => setCollation(app, 'email COLLATE NOCASE', 'email'),
);
