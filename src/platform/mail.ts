/** Letters that the learner sends with the device's own mail program. */

export interface Letter {
  readonly to: string;
  readonly subject: string;
  readonly body: string;
}

/** Opens the mail program, if there is one, with the letter begun. */
export function composeMail(letter: Letter): void {
  window.location.assign(mailLink(letter));
}

export function mailLink({ to, subject, body }: Letter): string {
  // Mail programs expect both characters at the end of a line.
  const lines = body.replaceAll('\n', '\r\n');
  return `mailto:${to}?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(lines)}`;
}
