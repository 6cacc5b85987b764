/** Opens the device's mail program with a new mail. */

export interface Mail {
  readonly to: string;
  readonly subject: string;
  readonly body: string;
}

/** Opens a new mail with these contents in the learner's mail program. Does nothing if there is no such program. */
export function composeMail(mail: Mail): void {
  window.location.assign(mailLink(mail));
}

export function mailLink({ to, subject, body }: Mail): string {
  // Mail programs expect each line to end with a carriage return and a line feed.
  const lines = body.replaceAll('\n', '\r\n');
  return `mailto:${to}?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(lines)}`;
}
