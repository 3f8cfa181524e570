/** Those of the plans in `assets/activities/`. */

import { rowsFor } from '#activities';

export default rowsFor('huodongzi_cp');
