/// <reference types="expo/types/metro-require" />
import 'expo'; // which teaches the browser to load a part of the app later
import { frameAddress } from '@/platform/frameAddress.web';

// The bench reaches network, radios and equipment from the start, not only once a screen uses them.
const surroundings = require.context('../platform', true, /\.web\.tsx?$/);
surroundings.keys().forEach(surroundings);

// A phone's scroll bars lie over the content. Those of many desktops would take their width from it.
const overlaid = document.createElement('style');
overlaid.textContent = '* { scrollbar-width: none } ::-webkit-scrollbar { display: none }';
document.head.append(overlaid);

/** The address `/app?gallery` opens the gallery of shared parts in place of the app. */
if (frameAddress.has('gallery')) {
  import('@/ui/gallery/KitGallery').then(({ openGallery }) => openGallery());
} else {
  require('./entry.ts');
}
