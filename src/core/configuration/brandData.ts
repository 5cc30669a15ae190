import { buildConfiguration } from '@/platform/buildConfiguration';

/** One equipment brand that users of a build may work with. `value` is what the user's brand list holds. */
export type BrandOption = {
  value: string;
  label: string;
  /** The maker's codes for this brand, as accounts and companies name them. */
  code: readonly string[];
  /** Ticked at first in the brand preferences. */
  checked: boolean;
};

type BrandConfig = {
  endpoints: {
    CATALOG: string;
    DOCUMENT_SEARCH: string;
    /** Help with NFC, opened in the phone's browser. */
    NFC_TROUBLESHOOT_URL: string;
    /** Shown in the app; empty where the brand offers no registration. */
    PRODUCT_REGISTRATION: string;
  };
  brands: readonly BrandOption[];
};

const on = (site: string | undefined, path: string) => (site ? site + path : '');
const dealerHelp = on(buildConfiguration.DEALER_SITE_URL, '/NFC');
const registration = (path: string) => on(buildConfiguration.PRODUCT_REGISTRATION_URL, path);

const option = (value: string, label: string, code: readonly string[]): BrandOption => ({
  value,
  label,
  code,
  checked: true,
});
const ostrel = option('ostrel', 'Ostrel', ['OSJ', 'OSV']);
const velmora = option('velmora', 'Velmora', ['VMJ']);

const brandConfigs: Record<string, BrandConfig> & { zul: BrandConfig } = {
  ostrel: {
    endpoints: {
      CATALOG: '/public/ostrel/catalog/',
      DOCUMENT_SEARCH: '/public/ostrel/search',
      NFC_TROUBLESHOOT_URL: dealerHelp,
      PRODUCT_REGISTRATION: registration('/Public/Home?brand=ostrel'),
    },
    brands: [ostrel],
  },
  velmora: {
    endpoints: {
      CATALOG: '/public/velmora/catalog/',
      DOCUMENT_SEARCH: '/public/velmora/search',
      NFC_TROUBLESHOOT_URL: dealerHelp,
      PRODUCT_REGISTRATION: registration('/Dealer/RegistrationForm?brand=VELMORA'),
    },
    brands: [velmora],
  },
  zul: {
    endpoints: {
      CATALOG: '/public/zul/catalog/',
      DOCUMENT_SEARCH: '/public/zul/search',
      NFC_TROUBLESHOOT_URL: dealerHelp,
      PRODUCT_REGISTRATION: registration('/Public/Home?brand=zul'),
    },
    // Brisol and Tennix share codes: whoever holds one of these may work with both.
    brands: [
      option('brisol', 'Brisol', ['BRJ', 'BRJ', 'TNJ', 'TNK', 'TNV', 'TNW']),
      option('tennix', 'Tennix', ['TNJ', 'TNK', 'TNV', 'TNW', 'TNJ', 'TNK', 'TNV', 'TNW']),
      option('drumlane', 'Drumlane', ['DLJ', 'DLK', 'DLQ', 'DLV', 'DLW', 'DLX', 'DLY', 'DLZ']),
      option('ebb & flow', 'Ebb & Flow', ['EFJ', 'EFK', 'EFV']),
      option('mork', 'Mork', ['MKJ', 'MKQ', 'MKV', 'MKW', 'MKX', 'MKY', 'MKZ']),
      option('brantle', 'Brantle', ['BTJ', 'BTK', 'BTV']),
      option('quenby', 'Quenby', ['QBJ', 'QBK', 'QBV', 'QBW', 'QBX', 'QBZ']),
    ],
  },
  daxo: {
    endpoints: {
      CATALOG: '/public/velmora/catalog/',
      DOCUMENT_SEARCH: '/public/parvex/search',
      NFC_TROUBLESHOOT_URL: dealerHelp,
      PRODUCT_REGISTRATION: '',
    },
    brands: [velmora, ostrel],
  },
};

/** What differs by brand. A build with an unknown brand key runs with the data of the Zul family. */
export const brandConfigOf = (brand: string | undefined): BrandConfig =>
  brand && Object.hasOwn(brandConfigs, brand) ? (brandConfigs[brand] ?? brandConfigs.zul) : brandConfigs.zul;
