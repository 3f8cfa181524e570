/** Customer service page of the edition that can share videos. */

import { ServicePage } from './ServicePage';

export class MgrKsService extends ServicePage {}
