// Part of the service worker. Downloads a file again if its checksum is wrong, and ignores the browser's copy of the
// file. This copy may be index.html, which many servers send while the file is still being copied to the server.
const fetchOnce = fetch;
self.fetch = (request, options) =>
  fetchOnce(request, options).catch(error => {
    if (!request.integrity) throw error;
    return fetchOnce(request, { ...options, cache: 'reload' });
  });
