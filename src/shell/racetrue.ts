/** Whether any of the answers is true, told as soon as the first such comes; a rejection counts as false. */
export function racetrue(answers: Iterable<unknown>): Promise<boolean> {
  return new Promise((resolve) => {
    const checks = [...answers].map(async (answer) => {
      if (await answer) resolve(true);
    });
    Promise.allSettled(checks).then(() => resolve(false));
  });
}
