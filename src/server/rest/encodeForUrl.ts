/** A value as one segment of a path: it can add no segment, query or fragment. Query values take `encodeURIComponent`. */
export const encodePathSegment = (value: string) =>
  encodeURIComponent(value).replace(/%(24|26|2B|2C|3A|3B|3D|40)/g, decodeURIComponent);
