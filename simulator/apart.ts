// The simulated servers as a process of their own, for `tools/server.ts`. They keep switches and data in modules.
import { startSimulator } from './server/server.ts';

process.once('disconnect', () => process.exit());
const { address } = await startSimulator({ appFolder: process.argv[2] });
process.send?.(address);
