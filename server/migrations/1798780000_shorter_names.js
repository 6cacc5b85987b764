/**
 * Limits the length of fields with names of lessons or quiz types, so that an account with thousands of records stays
 * small. The app needs at most 35 characters for a name, and 214 for a list of names.
 */
migrate(app => {
  const limits = {
    lesson_status: { lesson: 100 },
    quiz_activity: { lesson: 100, quiz_type: 100, difficulty: 100 },
    daily_activity: { date: 100, quiz_types: 1000, themes: 1000 },
  };
  for (const name in limits) {
    const collection = app.findCollectionByNameOrId(name);
    for (const field in limits[name]) collection.fields.getByName(field).max = limits[name][field];
    app.save(collection);
  }
});
