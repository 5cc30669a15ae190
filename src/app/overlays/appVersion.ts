const strictVersion = /^(\d+)\.(\d+)\.(\d+)(?:[-+][\w.+-]+)?$/;

/** Minor and patch numbers weigh as if they had two digits, so 1.100.0 equals 2.0.0. */
function weight(version: string) {
  const [, major, minor, patch] = strictVersion.exec(version) ?? [];
  return Number(major) * 10_000 + Number(minor) * 100 + Number(patch);
}

/** Positive when the required version is the newer one; 0 as well when one of them is no version. */
export const findVersionsDifference = (current: string, required: string) => weight(required) - weight(current) || 0;
