/** Packs that chance brings. */

export { gifts as default } from '../qiyu_cp';
