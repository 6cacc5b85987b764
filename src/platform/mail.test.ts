import { expect, it } from 'vitest';
import { mailLink } from './mail';

it('special characters in the subject and body of a mail link are escaped', () => {
  const link = new URL(
    mailLink({
      to: 'us@example.com',
      subject: '50% & more?',
      body: 'I am a+b&subject=c#d@example.com\nHello',
    }),
  );
  expect(link.pathname).toBe('us@example.com');
  expect([...link.searchParams]).toEqual([
    ['subject', '50% & more?'],
    ['body', 'I am a+b&subject=c#d@example.com\r\nHello'],
  ]);
});
