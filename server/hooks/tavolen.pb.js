onBootstrap(e => {
  e.next();
  require(`${__hooks}/settings.js`).apply();
});

// Applies the settings every week, which renews the client secret for Apple before it expires.
cronAdd('settings', '0 4 * * 1', () => require(`${__hooks}/settings.js`).apply());

// Disables PocketBase's installer, whose link lets anyone become the first administrator. See server/README.md.
onRecordCreate(e => {
  if (e.record.email() === '__pbinstaller@example.com')
    throw new Error('Create administrators on the command line: see server/README.md.');
  e.next();
}, '_superusers');

// Checks each request. A single function contains all checks, because each `routerUse` takes 0.3 MB of memory until the
// request is answered. With the priority -1001, the checks run after PocketBase has set the CORS headers (-1041), which
// browsers need to read the response, and before PocketBase's rate limits (-1000).
routerUse(new Middleware(e => require(`${__hooks}/requests.js`).handle(e), -1001));

// Turns a crash inside PocketBase into an exception that our checks can catch. Otherwise, the crash would skip their
// `finally` blocks, and PocketBase could not use this JavaScript engine again until its next start.
$app.onServe().bindFunc(e => {
  const recovery = e.router.middlewares.find(({ id }) => id === 'pbPanicRecover');
  e.router.bindFunc(recovery.func);
  return e.next();
});

onRecordConfirmPasswordResetRequest(e => {
  e.next();
  require(`${__hooks}/sign_ins.js`).reset(e.record.email());
}, 'users');

// Deletes expired counters of counters.js, and unused queues of queue.js.
cronAdd('expired', '*/10 * * * *', () => {
  const all = $app.store().getAll();
  for (const name in all) if (all[name]?.end < Date.now()) $app.store().remove(name);
});

onBatchRequest(e => {
  const { checkQuery, returnBytes } = require(`${__hooks}/requests.js`);
  for (const request of e.batch) {
    checkQuery(decodeURIComponent(request.url));
    // Refuses batches that change accounts: checking a password is slow, and a batch blocks all other writes.
    const [, name] = request.url.match(/^\/api\/collections\/(\w+)\/records(?:[/?]|$)/) ?? [];
    if (!name || $app.findCachedCollectionByNameOrId(name).type !== 'base') {
      throw new ForbiddenError("A batch can only change a learner's records.");
    }
    // With a header such as `X-Forwarded-For`, a request in the batch could pretend to come from another network
    // address.
    request.headers = {};
  }
  // An account reset can contain thousands of deletions.
  if (e.batch.every(({ method }) => method === 'DELETE')) returnBytes(e.requestEvent);
  return e.next();
});

onRecordCreateRequest(e => {
  if (e.collection.type === 'base') require(`${__hooks}/record_limit.js`).check(e);
  e.next();
});

// The app needs realtime messages only for signing in with Google or Apple. Other subscriptions would waste memory.
onRealtimeSubscribeRequest(e => {
  if (e.subscriptions.some(topic => topic !== '@oauth2'))
    throw new ForbiddenError('Only the topic @oauth2 is available.');
  return e.next();
});

// Serves the app's files.
routerAdd(
  'GET',
  '/{path...}',
  e => {
    const headers = e.response.header();
    try {
      return $apis.static($os.getenv('TAVOLEN_APP'), false)(e);
    } catch (error) {
      headers.del('Cache-Control');
      throw error;
    }
  },
  e => {
    const headers = e.response.header();
    const path = e.request.pathValue('path') || 'index.html';
    // Files with a hash in their names never change, so browsers may cache them for a year.
    const isHashed = /^assets\/[^/]+-[\w-]{8}\.\w+$/.test(path);
    // Keeps the app connected to the window in which a learner signs in with Google or Apple.
    headers.set('Cross-Origin-Opener-Policy', 'same-origin-allow-popups');
    headers.set('Cache-Control', isHashed ? 'public, max-age=31536000, immutable' : 'no-cache');
    // By default, the response depends on the header `Origin`. Browsers would then download each font twice, because
    // they send this header only for some requests.
    headers.set('Access-Control-Allow-Origin', '*');
    headers.del('Vary');

    // Types of files that have a compressed copy, which scripts/accounts/compress_app.ts makes during the build.
    const types = {
      html: 'text/html; charset=utf-8',
      js: 'text/javascript; charset=utf-8',
      css: 'text/css; charset=utf-8',
      svg: 'image/svg+xml',
      wasm: 'application/wasm',
    };
    const type = types[path.split('.').pop()];
    // Without this line, browsers would keep their copy of a file when an administrator replaces it with an older version.
    if (type && !isHashed) e.request.header.del('If-Modified-Since');
    if (!type || !/\bbr\b/.test(e.request.header.get('Accept-Encoding'))) return e.next();
    const copyHeaders = { 'Content-Type': type, 'Content-Encoding': 'br', Vary: 'Accept-Encoding' };
    for (const name in copyHeaders) headers.set(name, copyHeaders[name]);
    try {
      return e.fileFS($os.dirFS($os.getenv('TAVOLEN_APP')), `${path}.br`);
    } catch {
      for (const name in copyHeaders) headers.del(name);
      return e.next();
    }
  },
  $apis.gzip(),
);
