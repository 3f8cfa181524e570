/** What was won. */

import { Prizes } from '#pieces';

export default <Prizes light="boxEff" list="listLay" />;
