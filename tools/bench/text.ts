/** Cost of many texts, compared with plain texts of the rendering library. */

import { commonChinese } from '../build/font';
import type { Result } from './pages/text';
import { measureInBrowser } from './parts/browser';

const { plain, outlined, rising } = await measureInBrowser<Result>('text', commonChinese());
console.log(`300 new Chinese labels, first picture: ${plain.toFixed(2)} x plain texts`);
console.log(`the same with outlines: ${outlined.toFixed(2)} x plain texts`);
console.log(`35 rising and fading labels, a frame: ${rising.toFixed(2)} x plain texts`);
