/*
 * Turns a category's urn into the icon and translated label of its tile, by way of a fixed table.
 */
import { t } from '@/core/texts/i18n';
import type { IconName } from '@/ui/Icon';

/**
 * Each urn maps to an icon name and the last part of a text key. Several categories may share an
 * icon, but the urn has to match exactly.
 */
const CatalogData = {
  airside: ['Airside', 'airside'],
  boilers: ['Boilers', 'boilers'],
  chillers: ['Chillers', 'chillers'],
  'commercial-controls': ['CommercialControls', 'commercialControls'],
  'residential-controls': ['ResidentialControls', 'residentialControls'],
  'ductless-systems': ['DuctlessSystems', 'ductless'],
  furnaces: ['Furnaces', 'furnaces'],
  'geothermal-heat-pumps': ['GeothermalHeatPumps', 'geothermal'],
  iaq: ['Iaq', 'iaq'],
  'packaged-indoor-units': ['PackagedIndoorUnits', 'packagedIndoor'],
  '2-pipe-variable-refrigerant-flow': ['TwoPipeVariableRefrigerantFlow', 'twoPipe'],
  'packaged-outdoor-units': ['PackagedOutdoorUnits', 'packagedOutdoor'],
  'split-systems': ['SplitSystems', 'splitSystems'],
  'kanvo-velmora-vrf': ['TwoPipeVariableRefrigerantFlow', 'kanvo'],
  'velmora-vrf': ['SplitSystems', 'velmoraVRF'],
  'wexmoor-compressors': ['SplitSystems', 'wexmoorcompr'],
} as const;

/** A category that is newer than the app goes by its key. */
export function categoryTile(urn: string): { icon: IconName; label: string } {
  // A plain lookup would also find inherited names such as 'toString', which is why the key must
  // be the table's own.
  if (!Object.hasOwn(CatalogData, urn)) return { icon: 'SplitSystems', label: urn };
  const [icon, text] = CatalogData[urn as keyof typeof CatalogData];
  // For example, 'iaq' gives the icon 'Iaq' and the text under productCatalog.category.iaq.
  return { icon, label: t(`productCatalog.category.${text}`) };
}
