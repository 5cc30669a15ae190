import type { Scene, Scenes } from '../../tools/scenes.ts';

const manualAt = (address: string) => `${address}/documents/manual.pdf`;
const manual: Scene = { params: (address) => ({ url: manualAt(address), type: 'pdf' }) };

export const scenes: Scenes = {
  'Policy Document': manual,
  'Web View': manual,
  'Tech Tip Videos': manual,
  AssetViewerScreen: { params: (address) => ({ assetUrl: manualAt(address), fileExtension: 'pdf' }) },
  Literature: { params: { q: ['73QZK'] } },
};
