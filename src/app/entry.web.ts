import 'expo'; // which teaches the browser to load a part of the app later
import { frameAddress } from '../platform/frameAddress.web';

/** The address `/app?gallery` opens the gallery of shared parts in place of the app. */
if (frameAddress.has('gallery')) {
  import('../ui/gallery/KitGallery').then(({ openGallery }) => openGallery());
} else {
  require('./entry.ts');
}
