/*
 * Checks that loading does no harm where the native module is absent, and that the failure comes
 * with the call.
 */
import type { EquipmentModule } from './types';

test('a build without the native module starts, and each call says what is missing', async () => {
  // Loads the real file even where a mock is registered for it.
  const { equipmentModule } = jest.requireActual<{ equipmentModule: EquipmentModule }>('./index.ts');
  await expect(equipmentModule.startSession('BT1')).rejects.toThrow('Native TR Module not linked');
  expect(equipmentModule.startDiscovery).toThrow('Native TR Module not linked');
  expect(() => equipmentModule.on('deviceDiscoveryEnded', () => {})).toThrow('Native TR Module not linked');
});
