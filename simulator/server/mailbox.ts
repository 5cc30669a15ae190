/** Mails that the simulated servers have sent, newest first. `GET /sim/mails` gives them. */
export type Mail = { at: number; to: string; subject: string; text: string };

export const mails: Mail[] = [];

export const sendMail = (to: string, subject: string, text: string) => {
  mails.unshift({ at: Date.now(), to, subject, text });
};
