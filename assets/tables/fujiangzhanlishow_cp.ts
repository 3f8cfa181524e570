/** The power bands of deputies, as their list shows them: the same ones that count. */

import { readSheet } from '../../tools/tables/sheet';

export default readSheet('assets/tables/fujiangzhanli_cp.csv').rows;
