/**
 * Cost of a frame in a fight and on a map, compared with the same drawing written directly for the
 * rendering library.
 */

import type { Result } from './pages/fight';
import { measureInBrowser } from './parts/browser';

const { fight, map } = await measureInBrowser<Result>('fight');
console.log(`a fight, 450 nodes with 60 figures, a frame: ${fight.toFixed(2)} x written directly`);
console.log(`a map with 1000 moving arrows, a frame: ${map.toFixed(2)} x written directly`);
