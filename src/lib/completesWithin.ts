/**
 * Waits for a promise, but no longer than this, and tells whether it completed. A failure within the time is
 * passed on, a later one is ignored.
 */
export async function completesWithin(promise: Promise<unknown>, milliseconds: number): Promise<boolean> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeUp = new Promise<boolean>((resolve) => {
    timer = setTimeout(() => resolve(false), milliseconds);
  });
  try {
    return await Promise.race([promise.then(() => true), timeUp]);
  } finally {
    clearTimeout(timer);
  }
}

/** The answer to a question, or a failure that says this where it takes longer. */
export async function answerWithin<Answer>(
  question: PromiseLike<Answer>,
  milliseconds: number,
  complaint: string,
): Promise<Answer> {
  const answer = Promise.resolve(question);
  if (!(await completesWithin(answer, milliseconds))) throw new Error(complaint);
  return answer;
}
