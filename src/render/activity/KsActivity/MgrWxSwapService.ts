/** Customer service page of the swapped edition, also shown in test builds. */

import { ServicePage } from './ServicePage';

export class MgrWxSwapService extends ServicePage {}
