/** How a fight against the bounty boss of the first days ended. */

import { FightKind, FightResultView, OutcomeButtons } from '#pieces';

export default (
  <FightResultView time="labRestT4Close" brought={<FightKind var="labMapType" />}>
    <OutcomeButtons out={{ var: 'btnConfirm' }} on={{ var: 'btnBack2Sys' }} />
  </FightResultView>
);
