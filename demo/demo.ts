import { startWorld } from './world';

await startWorld();
