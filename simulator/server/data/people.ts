/** Who can sign in to the simulated servers. Everybody has the same password. */
export const password = 'Warm-House-7';

/** Brands that an account may work with, by the maker's codes. */
const brandNames = {
  VMJ: 'Velmora',
  OSJ: 'Ostrel',
  DLJ: 'Drumlane',
  MKJ: 'Mork',
  PXV: 'Parvex',
};
/**
 * Taken from the keys above, so a code without a name doesn't compile and the lookup in
 * `profileOf` needs no fallback.
 */
type BrandCode = keyof typeof brandNames;

/**
 * `as const` keeps each `type` a literal; the lookups in `companyTypes` and the comparison with
 * 'DCR' in `homesFor` are checked against it. The `id` of a dealer is what the `dealerId` of a
 * home is compared with.
 */
const companies = {
  whitfield: { id: '104233', name: 'Whitfield Heating & Air', type: 'DCR' },
  ortega: { id: '118940', name: 'Ortega Comfort Services', type: 'DCR' },
  lindqvist: { id: '120077', name: 'Lindqvist Mechanical', type: 'DCR' },
  northline: { id: '200015', name: 'Northline Supply', type: 'DDT' },
  maker: { id: '900001', name: 'Technical Support', type: 'INT' },
} as const;

/**
 * Needs an entry for each `type` used in `companies`, since both the profile and the token look
 * the description up without a fallback.
 */
const companyTypes = { DCR: 'Dealer', DDT: 'Distributor', INT: 'Internal' };

/**
 * Selects the group list in `claimsOf`; 'full' also brings the role claim. It is independent of
 * `isAdmin`, which appears in the profile but not in the token.
 */
type Groups = 'full' | 'publicPlus';

export type Person = {
  /** What is typed at sign-in; the back-end knows the person under `userId`. */
  username: string;
  userId: string;
  firstName: string;
  lastName: string;
  phone: string;
  /**
   * Passed on as `userStatus` in the profile. `findPerson` doesn't look at it, so a pending person
   * is found like an active one.
   */
  status: 'Active' | 'Pending';
  groups: Groups;
  isAdmin?: boolean;
  /**
   * A key of `companies`, not an id. Without it the person sees no homes, the profile has a blank
   * company and the token has no company claim.
   */
  company?: keyof typeof companies;
  brands: BrandCode[];
  /** Only accounts made by the app's own sign-up have these two of their own. */
  password?: string;
  email?: string;
};

/**
 * Leaves out 'PXV', which an account has to list by itself. Several people below share this one
 * array, so changing it in place would change the brands of all of them.
 */
export const everyBrand: BrandCode[] = ['VMJ', 'OSJ', 'DLJ', 'MKJ'];

/**
 * Each `username` has to be in small letters, because `findPerson` lowers what was typed but not
 * what is stored here.
 */
export const people: Person[] = [
  {
    username: 'dwhitfield7',
    userId: 'DWHITFIELD7',
    firstName: 'Dana',
    lastName: 'Whitfield',
    phone: '(555) 010-0143',
    status: 'Active',
    groups: 'full',
    company: 'whitfield',
    brands: everyBrand,
  },
  {
    username: 'gwhitfield1',
    userId: 'GWHITFIELD1',
    firstName: 'Glen',
    lastName: 'Whitfield',
    phone: '(555) 010-0144',
    status: 'Active',
    groups: 'full',
    isAdmin: true,
    company: 'whitfield',
    brands: everyBrand,
  },
  {
    username: 'nortega2',
    userId: 'NORTEGA2',
    firstName: 'Nico',
    lastName: 'Ortega',
    phone: '(555) 010-0177',
    status: 'Pending',
    groups: 'full',
    company: 'ortega',
    brands: everyBrand,
  },
  {
    username: 'klindqvist4',
    userId: 'KLINDQVIST4',
    firstName: 'Karin',
    lastName: 'Lindqvist',
    phone: '(555) 010-0102',
    status: 'Active',
    groups: 'full',
    company: 'lindqvist',
    brands: ['PXV'],
  },
  {
    username: 'tsoto3',
    userId: 'TSOTO3',
    firstName: 'Tomás',
    lastName: 'Soto',
    phone: '',
    status: 'Active',
    groups: 'full',
    brands: everyBrand,
  },
  {
    username: 'afarrow5',
    userId: 'AFARROW5',
    firstName: 'Asha',
    lastName: 'Farrow',
    phone: '',
    status: 'Active',
    groups: 'publicPlus',
    brands: everyBrand,
  },
  {
    username: 'mbauer1',
    userId: 'MBAUER1',
    firstName: 'Mina',
    lastName: 'Bauer',
    phone: '(555) 010-0120',
    status: 'Active',
    groups: 'full',
    company: 'northline',
    brands: everyBrand,
  },
  {
    username: 'rosei9',
    userId: 'ROSEI9',
    firstName: 'Rin',
    lastName: 'Osei',
    phone: '(555) 010-0109',
    status: 'Active',
    groups: 'full',
    company: 'maker',
    brands: everyBrand,
  },
];

/**
 * Surrounding blanks and capitals in the typed name don't matter: ' ABC1 ' is sought as 'abc1'. An
 * undefined name passes through the optional chain, equals no `username` and so finds nobody. The
 * array is searched at each call, so a person added later is found too.
 */
export const findPerson = (name: string | undefined) =>
  people.find(({ username }) => username === name?.trim().toLowerCase());

/**
 * The address is made from the `username` when the person has none of their own. The default
 * applies to undefined alone.
 */
export const emailOf = ({ username, email = `${username}@example.com` }: Person) => email;

/**
 * Turns the key into the company's record, or undefined for a person who belongs to none;
 * `homesFor`, `profileOf` and `claimsOf` all rely on that undefined.
 */
export const companyOf = ({ company }: Person) => (company ? companies[company] : undefined);

/** The back-end's profile of a person. */
export function profileOf(person: Person) {
  const company = companyOf(person);
  // The shape stays the same for a person without a company: `company` has blank fields and
  // `companyTypes` is an empty list, so readers needn't test for missing keys. Note that the key
  // is `lastname` here but `lastName` in `Person`.
  return {
    userId: person.userId,
    userStatus: person.status,
    firstName: person.firstName,
    lastname: person.lastName,
    email: emailOf(person),
    phone: person.phone,
    isAdmin: person.isAdmin ?? false,
    company: { id: company?.id ?? '', name: company?.name ?? '' },
    brands: person.brands.map((brandCode) => ({ brandCode, brandName: brandNames[brandCode] })),
    companyTypes: company ? [{ code: company.type, description: companyTypes[company.type] }] : [],
  };
}

/** What the ID token says about a person. */
export function claimsOf(person: Person) {
  const company = companyOf(person);
  const groups = { full: ['Everyone', 'Velmora_TradeHub'], publicPlus: ['Everyone', 'Velmora_TradeHub_PublicPlus'] };
  // Unlike the profile, the token leaves out what a person doesn't have. Spreading false or
  // undefined adds no key, so 'publicPlus' accounts have no `idm_user_roles` at all, and people
  // without a company have no `idm_user_companies`.
  return {
    name: `${person.firstName} ${person.lastName}`,
    email: emailOf(person),
    preferred_username: person.username,
    groups: groups[person.groups],
    ...(person.groups === 'full' && { idm_user_roles: ['TRADEHUB_USER'] }),
    ...(company && {
      idm_user_companies: [
        {
          companyId: company.id,
          companyName: company.name,
          companyType: { code: company.type, description: companyTypes[company.type] },
        },
      ],
    }),
  };
}
