/** Those of the plans in `assets/activities/`. */

import { rowsFor } from '#activities';

export default rowsFor('hdmain_cp_utf8');
