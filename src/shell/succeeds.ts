/** Whether a request was carried out. One that wasn't has told the player why. */
export const succeeds = (request: Promise<unknown>): Promise<boolean> =>
  request.then(
    () => true,
    () => false,
  );
