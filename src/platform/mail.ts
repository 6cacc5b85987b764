/** Opens the device's mail program with a new mail. */

export interface Mail {
  readonly to: string;
  readonly subject: string;
  readonly body: string;
}

/** Opens the mail program with the recipient, subject and body filled in. Does nothing if the device has none. */
export function composeMail(mail: Mail): void {
  window.location.assign(mailLink(mail));
}

export function mailLink({ to, subject, body }: Mail): string {
  // Mail programs expect lines to end with a carriage return and a line feed.
  const lines = body.replaceAll('\n', '\r\n');
  return `mailto:${to}?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(lines)}`;
}
