export const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** For a failure that changes nothing about what comes next. */
export const ignore = () => undefined;
