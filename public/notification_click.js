// Part of the service worker: a tap on a notification brings back the app that showed it, or starts it.
addEventListener('notificationclick', event => {
  event.notification.close();
  const back = async () => {
    const [open] = await clients.matchAll({ type: 'window', includeUncontrolled: true });
    await (open ? open.focus() : clients.openWindow('./'));
  };
  event.waitUntil(back());
});
