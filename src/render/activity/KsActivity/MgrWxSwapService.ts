/** Help for players of the swapped edition, and while testing. */

import { ServicePage } from './ServicePage';

export class MgrWxSwapService extends ServicePage {}
