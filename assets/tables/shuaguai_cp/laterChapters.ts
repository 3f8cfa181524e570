/** Where the monsters of the campaign's later stages stand. */

import { lineUps } from '../guaiwu_cp/laterChapters';

export default lineUps;
