import { SvgXml } from 'react-native-svg';
import { assetKind } from './assetKinds';
import drawings from './fileTypeIcons.json';

/** The icon beside a document of a given type. */
export const IconMapping = ({ fileType, size = 25 }: { fileType?: string | null; size?: number }) => (
  <SvgXml xml={`<svg viewBox='0 0 25 25'>${drawings[assetKind(fileType).icon]}</svg>`} width={size} height={size} />
);
