// Part of the service worker. A tap on a notification brings the app to the front, or starts the app if it is closed.
addEventListener('notificationclick', event => {
  event.notification.close();
  const back = async () => {
    const [open] = await clients.matchAll({ type: 'window', includeUncontrolled: true });
    await (open ? open.focus() : clients.openWindow('./'));
  };
  event.waitUntil(back());
});
