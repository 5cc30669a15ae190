import { benchSwitch, noteLeaving } from '../bench.web';
import type { Permissions } from './types';

export const camera = benchSwitch<'allowed' | 'refused' | 'missing'>('camera', 'allowed');

export const hasCamera: Permissions['hasCamera'] = async () => camera.get() !== 'refused';

export const requestCamera: Permissions['requestCamera'] = hasCamera;

export const openSettings: Permissions['openSettings'] = async () => noteLeaving('Opened', 'App settings');
