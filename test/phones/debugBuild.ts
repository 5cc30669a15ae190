/** The values of `npm run android`, and the servers to go with them. Load it first: the app reads them while it loads. */
import { developmentEnvironment } from '../../tools/developmentEnvironment';
import { simulator } from '../simulator';

Object.assign(process.env, developmentEnvironment(Number(location.port)));
// Phones have neither.
Reflect.deleteProperty(globalThis, 'location');
Reflect.deleteProperty(Array.prototype, 'toSorted');

beforeAll(simulator.start);
afterAll(simulator.stop);
