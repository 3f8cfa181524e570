/** Prices of the packs at the magpies' bridge. */

import { forMoney } from '#balance';
import { sold } from '../qirirenwu_cp';

export default sold.map(forMoney);
