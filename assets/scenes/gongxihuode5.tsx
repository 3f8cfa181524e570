/** Whom the season's recruits have brought, and what another try costs. */

import { AgainButtons, CostLine, Prizes } from '#pieces';

export default (
  <Prizes light="boxEff" list="listItems">
    <CostLine var="boxCost" isOnInk x={493} y={80} anchorX={0.5} />
    <AgainButtons />
  </Prizes>
);
