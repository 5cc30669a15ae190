/** Gives what `work` gives, or rejects when that takes longer than the limit. The work itself goes on. */
export function inTime<Result>(limit: number, work: Promise<Result>) {
  let timer: ReturnType<typeof setTimeout>;
  const tooLate = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(`No answer within ${limit} ms`)), limit);
  });
  return Promise.race([work, tooLate]).finally(() => clearTimeout(timer));
}
