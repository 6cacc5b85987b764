import { expect, it } from 'vitest';
import { mailLink } from './mail';

it('keeps what the learner is called out of the link', () => {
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
