/** Names of the equipment types that the cloud reports as codes, such as `ac2stgrovab`. */
import en from '@/core/texts/en.json';

type EquipmentNames = Readonly<Record<string, string | undefined>>;

export const equip_velmora_odu: EquipmentNames = en.equipment.odu.velmora;
export const equip_ostrel_odu: EquipmentNames = en.equipment.odu.ostrel;
export const equip_velmoraOstrel_idu: EquipmentNames = en.equipment.idu.velmoraAndOstrel;
