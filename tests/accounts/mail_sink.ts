/** Mail server for tests. Keeps all mails instead of delivering them, so that tests can read the mails. */
import { EventEmitter, once } from 'node:events';
import { type AddressInfo, createServer, type Socket } from 'node:net';

export interface Mail {
  to: string;
  subject: string;
  /** Addresses of all links in the mail. */
  links: string[];
}

export interface MailSink {
  port: number;
  mails: Mail[];
  /** Returns the latest mail to `address` with a matching subject. Waits until such a mail arrives. */
  mailTo(address: string, subject: RegExp): Promise<Mail>;
  stop(): void;
}

/**
 * Speaks just enough SMTP to accept mails: each command gets a fixed reply, and no sender or
 * recipient is refused.
 */
export async function startMailSink(): Promise<MailSink> {
  const mails: Mail[] = [];
  const arrivals = new EventEmitter();
  const sockets = new Set<Socket>();
  const server = createServer(socket => {
    // The empty error handler matters: Node.js throws if a socket's `error` event has no listener,
    // which would end the test run.
    sockets.add(socket.on('close', () => sockets.delete(socket)).on('error', () => {}));
    let received = '';
    let to = '';
    let isInMail = false;
    socket.write('220 sink\r\n');
    socket.setEncoding('utf8').on('data', (text: string) => {
      // Data arrives in arbitrary pieces. An incomplete command or mail stays in `received` until
      // the rest arrives, and several commands in one piece are answered in turn.
      received += text;
      for (;;) {
        // A mail ends with a line that contains a single dot, a command with its line break.
        const end = isInMail ? '\r\n.\r\n' : '\r\n';
        const length = received.indexOf(end);
        if (length < 0) return;
        const part = received.slice(0, length);
        received = received.slice(length + end.length);
        if (isInMail) {
          // Stored before the event, so that a waiting `mailTo` finds it.
          mails.push(readMail(to, part));
          arrivals.emit('mail');
        } else if (part.startsWith('RCPT')) {
          to = /<(.*?)>/.exec(part)?.[1] ?? '';
        }
        isInMail = part === 'DATA';
        socket.write(isInMail ? '354 go on\r\n' : part === 'QUIT' ? '221 bye\r\n' : '250 ok\r\n');
      }
    });
  });
  await once(server.listen(0, '127.0.0.1'), 'listening');
  return {
    port: (server.address() as AddressInfo).port,
    mails,
    async mailTo(address, subject) {
      for (;;) {
        const mail = mails.findLast(({ to, subject: found }) => to === address && subject.test(found));
        if (mail) return mail;
        await once(arrivals, 'mail');
      }
    },
    stop() {
      // `close` merely refuses new connections, so open ones are destroyed separately.
      server.close();
      for (const socket of sockets) socket.destroy();
    },
  };
}

function readMail(to: string, source: string): Mail {
  // Decodes quoted-printable text. Wrapped lines are joined first, then `href=3D"` becomes
  // `href="`, which the link search needs.
  const text = source
    .replaceAll('=\r\n', '')
    .replace(/=([\dA-F]{2})/g, (_, code) => String.fromCharCode(Number.parseInt(code, 16)));
  const links = [...text.matchAll(/href="([^"]+)"/g)].map(match => match[1] as string);
  return { to, subject: /^Subject: (.*)$/m.exec(text)?.[1]?.trim() ?? '', links };
}
