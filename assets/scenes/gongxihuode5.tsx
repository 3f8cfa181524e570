/** Whom the season's recruits have brought, and another try. */

import { AgainButtons, Prizes } from '#pieces';

export default (
  <Prizes light="boxEff" list="listItems">
    <AgainButtons />
  </Prizes>
);
