/** Plain text isn't among them: Android looks into it, and takes some for a download. */
const onAllPhones =
  /^(text\/html|application\/xhtml\+xml|image\/(gif|jpeg|png|svg\+xml|webp)|audio\/(mp4|mpeg)|video\/(mp4|webm))$/;
const onIphones =
  /^(text\/plain|video\/quicktime|application\/(pdf|rtf|msword|vnd\.(ms-excel|ms-powerpoint|openxmlformats-officedocument\..+)))$/;

/** Whether a phone's web view shows what comes with these headers. */
export function isShown(headers: Headers, isIphone: boolean) {
  const [type = ''] = (headers.get('content-type') ?? '').toLowerCase().split(/\s*;/);
  if (isIphone) return onAllPhones.test(type) || onIphones.test(type);
  return onAllPhones.test(type) && /^(inline|$)/i.test(headers.get('content-disposition') ?? '');
}
