import type drawings from './fileTypeIcons.json';

export type FileTypeIcon = keyof typeof drawings;
export type AssetKind = { shownAs: 'picture' | 'pdf' | 'page' | 'outside' | 'byAnswer'; icon: FileTypeIcon };

const kind = (shownAs: AssetKind['shownAs'], icon: FileTypeIcon): AssetKind => ({ shownAs, icon });

/**
 * How a document of each type is shown and which icon stands for it. The types are file extensions and the back end's
 * names for documents, exactly as they come: "jpg" is a picture, "JPG" isn't known. Where the type doesn't settle it, the
 * answer does.
 */
const kinds: Record<string, AssetKind | undefined> = {
  image: kind('picture', 'ImageFile'),
  'JPG, Large Format': kind('picture', 'ImageFile'),
  'JPG, Size Unknown': kind('picture', 'ImageFile'),
  jpg: kind('picture', 'ImageFile'),
  jpeg: kind('picture', 'ImageFile'),
  gif: kind('picture', 'ImageFile'),
  pdf: kind('pdf', 'Acrobat'),
  'Adobe Acrobat': kind('pdf', 'Acrobat'),
  Software: kind('outside', 'Software'),
  'Software (Zipped)': kind('outside', 'Software'),
  exe: kind('outside', 'Exe'),
  zip: kind('outside', 'ZIP'),
  ZIP: kind('byAnswer', 'ZIP'),
  'ZIP, Autodesk REVIT and 3D DRW Files': kind('outside', 'Default'),
  'Autodesk REVIT and 3D DRW Files': kind('byAnswer', 'Revit'),
  'Microsoft Excel': kind('byAnswer', 'Excel'),
  xls: kind('byAnswer', 'Excel'),
  xlsx: kind('byAnswer', 'Excel'),
  'Microsoft PowerPoint': kind('byAnswer', 'PPT'),
  ppt: kind('byAnswer', 'PPT'),
  pptx: kind('byAnswer', 'PPT'),
  MP3: kind('page', 'Audio'),
  mp3: kind('page', 'Audio'),
  'Video Clip': kind('page', 'Video'),
  mp4: kind('page', 'Video'),
  website: kind('page', 'HTML5'),
  HTM: kind('page', 'HTML5'),
  url: kind('page', 'Default'),
};

const unknown = kind('byAnswer', 'Default');

export const assetKind = (type?: string | null) => kinds[type ?? ''] ?? unknown;
