import { AccountStackScreens } from '@/account/screens';
import { CatalogStackScreens } from '@/catalog/screens';
import { OrbisStackScreens } from '@/connected/screens';
import { BluetoothStackScreens } from '@/equipment/bluetooth/screens';
import { NfcStackScreens } from '@/equipment/screens';
import { ShopMarloStackScreens } from '@/shop/screens';
import { ThermostatStackScreens } from '@/thermostat/setup/screens';
import { LiteratureDocsTipsStackScreens } from '@/toolbox/screens';
import { StandaloneScreens } from './standaloneScreens';

/** Each area registers its own screens. */
export const screenGroups = [
  StandaloneScreens,
  NfcStackScreens,
  BluetoothStackScreens,
  OrbisStackScreens,
  CatalogStackScreens,
  AccountStackScreens,
  ThermostatStackScreens,
  LiteratureDocsTipsStackScreens,
  ShopMarloStackScreens,
];
