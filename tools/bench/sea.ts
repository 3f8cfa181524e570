/**
 * Cost of a frame of the guild war's map with 100 ships, compared with the same pictures moved by
 * the rendering library.
 */

import type { Result } from './pages/sea';
import { measureInBrowser } from './parts/browser';

const { sailing, gliding } = await measureInBrowser<Result>('sea');
console.log(`100 ships with their arrows, a frame: ${sailing.toFixed(2)} x written directly`);
console.log(`... beside ships that only glide: ${gliding.toFixed(2)}`);
