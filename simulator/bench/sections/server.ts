import type { Section } from '../section.ts';

const answers = {
  answers: { reset: true },
  slow: { reset: true, slow: 3000 },
  fails: { reset: true, faults: [{ status: 500 }] },
  silent: { reset: true, faults: [{ silent: true }] },
};
let chosen: unknown = 'answers';

export const section: Section = {
  title: 'Server',
  order: 90,
  parts: [
    {
      kind: 'segments',
      name: 'server',
      read: () => chosen,
      write: async (_, value) => {
        chosen = value;
        const body = JSON.stringify(answers[value as keyof typeof answers]);
        await fetch('/sim/control', { method: 'POST', body });
      },
      options: [
        { value: 'answers', label: 'Answers' },
        { value: 'slow', label: 'Slow' },
        { value: 'fails', label: 'Fails' },
        { value: 'silent', label: 'Never answers' },
      ],
    },
  ],
};
