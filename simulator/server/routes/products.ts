/** Catalog, models, parts, serial numbers, documents, stores and warranties. */
import { XMLParser, XMLValidator } from 'fast-xml-parser';
import { developmentValues } from '@/platform/buildConfiguration/developmentValues.ts';
import { searchDocuments } from '../data/documents.ts';
import { findPerson } from '../data/people.ts';
import { attributesOf, catalogRecord, categories, familiesIn, type Reader } from '../data/products/catalog.ts';
import { modelFamilies, salesPackages } from '../data/products/modelLists.ts';
import { partHistory, partsOf } from '../data/products/parts.ts';
import { findUnit, lostSerial, searchResult } from '../data/products/units.ts';
import { branchStock, locatorEntries, zulStores } from '../data/stores.ts';
import { entitlement, serviceHistory } from '../data/warranties.ts';
import { type Answer, type Route, type SimRequest, status } from '../http.ts';
import { forApp, forUser, readBearer } from '../tokens.ts';

/**
 * Part of the dealer portal's paths. A value of "qa" gives `catalog/qa/categories/` as a segment
 * of its own, but `searchqa` without a slash. When it is empty, the catalog path leaves out the
 * segment and its slash.
 */
const environment = developmentValues.ACCOUNT_CREATE_API_ENV ?? '';
const originOf = ({ headers }: SimRequest) => `http://${headers.host}`;
/**
 * Turns null, undefined and false into 404. An empty list or object is truthy and still answers
 * 200, so callers that want 404 for "none found" must test the length themselves.
 */
const orNotFound = (json: unknown): Answer => (json ? { json } : status(404, { message: 'Not found' }));

/** Guests name their brands, the dealer portal takes the maker's code. None means all. */
function readerOf({ path, query }: SimRequest): Reader {
  // `brand` wins over `brandCodes`: "VMJ" becomes "velmora", and an unknown code is treated like
  // no brand at all.
  const brands = query.brand ?? { VMJ: 'velmora', OSJ: 'ostrel' }[query.brandCodes ?? ''] ?? '';
  // "Velmora,Ostrel" becomes two names in lower case. Splitting an empty text still gives one
  // empty entry, which `filter(Boolean)` removes so that the list is really empty. Whether the
  // reader is a dealer follows from the path alone.
  return { isDealer: path.includes('/secure/'), brands: brands.toLowerCase().split(',').filter(Boolean) };
}

/** The same catalog on two roads: the guests' and the dealer portal's. */
const catalog: [path: string, answer: (request: SimRequest) => Answer][] = [
  ['categories/', (request) => ({ json: { items: categories(readerOf(request)) } })],
  [
    'category-products/:urn/',
    (request) => ({ json: { items: familiesIn(request.params.urn ?? '', readerOf(request), originOf(request)) } }),
  ],
  ['product/:urn/attributes/', ({ params }) => orNotFound(attributesOf(params.urn ?? ''))],
];

const sbom = '/apps/hvac/pim/service/sbom';
/**
 * The two `sbom` routes that use this test answer 400 unless `zul_kyv` is one of these two values.
 */
const familyOfBuild = ({ query }: SimRequest) => ['KYV', 'ZUL'].includes(query.zul_kyv ?? '');

/**
 * Serves guests and signed-in users: only the presence of `username` matters to the search, not
 * whose it is.
 */
function findDocuments(request: SimRequest, username?: string): Answer {
  const filters: Record<string, string[]> = {};
  // Goes through the raw query text to keep repeated names: `type=a&type=b` becomes one filter
  // with both values, in the order given.
  for (const [name, value] of new URLSearchParams(request.search)) filters[name] = [...(filters[name] ?? []), value];
  const found = searchDocuments(filters, originOf(request), username !== undefined);
  // Finding nothing is a 404 that still carries the usual result as its body.
  return found.documents.count ? { json: found } : status(404, found);
}

/**
 * Answers two kinds of SOAP question at one address; the element inside the body tells which one
 * it is.
 */
function lookUpWarranty({ body, headers }: SimRequest): Answer {
  if (!headers['content-type']?.includes('application/xml')) return status(415);
  // The validator returns true or an object that describes the error. That object is truthy as
  // well, hence the comparison with true.
  if (XMLValidator.validate(body) !== true) return status(400, { message: 'The request is not well-formed' });
  // Dropping prefixes lets `soapenv:Envelope` and `s:Envelope` both be read as `Envelope`. Values
  // stay text, because a serial number such as "0012" would otherwise turn into the number 12.
  const message = new XMLParser({ removeNSPrefix: true, parseTagValue: false }).parse(body).Envelope?.Body;
  // If neither element is there, `question` is undefined, the search runs with an empty serial
  // number, and the missing unit ends in 404.
  const question = message?.EntitlementRequest ?? message?.ServiceHistoryRequest;
  const unit = findUnit(question?.serialNumber ?? '');
  if (!unit) return status(404, { message: 'Unknown serial number' });
  // `message` needs no further test: a unit was found, so one of the two questions was present.
  return { json: message.EntitlementRequest ? entitlement(unit.serial) : serviceHistory(unit.serial) };
}

/**
 * Its route has no `forApp` around it, so the token is checked here; taking the check out would
 * open the route to everyone.
 */
function lookUpStock({ headers, json }: SimRequest): Answer {
  const { username, parts } = (json ?? {}) as { username?: string; parts?: string };
  if (!readBearer('app', headers.authorization)) return status(401, { message: 'Unauthorized' });
  // Only people of this company have a distributor. For others, and for unknown names, the answer
  // is an empty object with status 200, not an error.
  const hasDistributor = findPerson(username)?.company === 'whitfield';
  return { json: hasDistributor ? { distributor: 'Northline Supply', details: branchStock(parts ?? '') } : {} };
}

/**
 * The two store searches name their parameters differently: `arg_zip` and `arg_radius` in one,
 * `zipCode` and `distance` in the other. `as const` makes the result a pair, which can be spread
 * into the first two arguments of either search.
 */
const storeNumbers = ({ query }: SimRequest) =>
  [query.arg_zip ?? query.zipCode ?? '', Number(query.arg_radius ?? query.distance)] as const;

/**
 * Each catalog entry becomes two routes with the same handler, one for guests with an app token
 * and one for signed-in dealers. A new entry in `catalog` therefore appears on both roads.
 */
export const routes: Route[] = [
  ...catalog.flatMap(([path, answer]): Route[] => [
    { method: 'GET', path: `/public/:brand/catalog/${path}`, answer: forApp(answer) },
    {
      method: 'GET',
      path: `/apps/trade/hub/secure/catalog/${environment && `${environment}/`}${path}`,
      answer: forUser(answer),
    },
  ]),
  { method: 'GET', path: '/public/:brand/search', answer: forApp(findDocuments) },
  { method: 'GET', path: `/apps/trade/hub/secure/search${environment}`, answer: forUser(findDocuments) },
  {
    method: 'GET',
    path: '/apps/catalog/product/:model',
    answer: forApp((request) => orNotFound(catalogRecord(request.params.model ?? '', originOf(request)))),
  },
  {
    method: 'GET',
    path: '/apps/hvac/lorelink/global-search',
    answer: forApp(({ query }) => ({ json: modelFamilies(query.searchvalue ?? '') })),
  },
  {
    method: 'GET',
    path: `${sbom}/model-mask`,
    answer: forApp((request) =>
      familyOfBuild(request)
        ? { json: { salespackages: salesPackages(request.query.q ?? '', originOf(request)) } }
        : status(400),
    ),
  },
  {
    method: 'GET',
    path: `${sbom}/part-history`,
    answer: forApp(({ query }) => ({ json: { partSupersessionList: partHistory(query.partNumber ?? '') } })),
  },
  {
    method: 'GET',
    path: `${sbom}/model-detail/:model`,
    answer: forApp((request) => {
      // A wrong build family answers 400 whether or not the model has parts; only after that does
      // a missing model count as 404.
      const parts = partsOf(request.params.model ?? '', originOf(request));
      return familyOfBuild(request) ? orNotFound(parts) : status(400);
    }),
  },
  {
    method: 'GET',
    path: '/apps/serial/:serial',
    answer: forApp(({ params }) => {
      const unit = findUnit(params.serial ?? '');
      // Two ways of not finding: `lostSerial` makes the expression false and gives 404, while any
      // other unknown number gives 200 with an empty list of suggestions.
      return orNotFound(params.serial !== lostSerial && { suggestedResults: unit ? [searchResult(unit)] : [] });
    }),
  },
  { method: 'POST', path: '/apps/warranty/lookup', answer: forApp(lookUpWarranty) },
  { method: 'POST', path: '/inventory/lookup/v2', answer: lookUpStock },
  {
    method: 'GET',
    path: '/apps/hvac/distributor/locator/zip',
    answer: forApp((request) => {
      // No store in reach is a 404 here, unlike the search by `zipCode` below, which passes on
      // whatever `zulStores` returns.
      const found = locatorEntries(...storeNumbers(request));
      return found.length ? { json: found } : status(404, { message: 'No stores' });
    }),
  },
  {
    method: 'GET',
    path: '/public/hvac/account/company/search/zipcode',
    answer: forApp((request) => ({
      json: zulStores(...storeNumbers(request), request.query.brand?.split(',').filter(Boolean)),
    })),
  },
  { method: 'GET', path: '/pictures/:name', answer: ({ params }) => drawPicture(params.name ?? '') },
];

/** Plain drawings that stand for product photos. */
const shapes: Record<string, string> = {
  furnaceOpen:
    '<rect x="150" y="50" width="200" height="400" rx="8"/><path d="M150 250h200M185 200v-40M228 200v-40M272 200v-40M315 200v-40M175 200h150"/><circle cx="250" cy="105" r="28"/><rect x="180" y="285" width="140" height="130" rx="40"/>',
  furnaceSide:
    '<rect x="110" y="70" width="280" height="380" rx="8"/><path d="M190 70V35h45v35"/><rect x="150" y="290" width="200" height="120" rx="4"/><circle cx="330" cy="150" r="14"/>',
  cabinet:
    '<rect x="160" y="60" width="180" height="380" rx="8"/><path d="M160 230h180M195 400l55-130 55 130"/><circle cx="250" cy="145" r="45"/>',
  furnace:
    '<rect x="150" y="50" width="200" height="400" rx="8"/><path d="M150 200h200M180 90h140M180 120h140M180 150h140"/><circle cx="250" cy="330" r="60"/><circle cx="250" cy="330" r="14"/>',
  outdoor:
    '<rect x="80" y="110" width="340" height="300" rx="10"/><circle cx="250" cy="260" r="110"/><circle cx="250" cy="260" r="22"/><path d="M250 150v88M250 282v88M140 260h88M272 260h88"/>',
  control:
    '<rect x="100" y="150" width="300" height="200" rx="16"/><rect x="125" y="175" width="250" height="130" rx="6"/><path d="M190 330h120"/>',
  cleaner:
    '<rect x="140" y="100" width="220" height="300" rx="12"/><path d="M170 150h160M170 190h160M170 230h160M170 270h160M250 320v50"/>',
};

/**
 * The name is a key of `shapes` with or without its ending, so "furnace.svg" and "furnace" give
 * the same drawing. Any other name is a 404.
 */
function drawPicture(name: string): Answer {
  const shape = shapes[name.replace('.svg', '')];
  if (!shape) return status(404);
  // The shapes are drawn for this field of 500 by 500 and bring no colours; line, width and the
  // empty fill come from the group around them.
  const text = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 500 500"><rect width="500" height="500" fill="#fff"/><g fill="none" stroke="#56616d" stroke-width="8" stroke-linecap="round">${shape}</g></svg>`;
  return { text, headers: { 'content-type': 'image/svg+xml' } };
}
