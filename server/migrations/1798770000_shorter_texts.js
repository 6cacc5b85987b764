/** Lowers the maximum length of texts on existing servers, because lists of long texts could fill the memory. */
migrate(app => {
  for (const collection of app.findAllCollections('base')) {
    if (collection.system) continue;
    for (const field of collection.fields) if (field.max === 100_000) field.max = 10_000;
    app.save(collection);
  }
});
