/** Before some stages people on the road have something to say: once, whatever comes of the fight that follows. */

import { SrvSaveDefine } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Row } from '#logic/tables/CmnTable';
import { StageMgr } from '../../StageMgr';

type Stage = Row<'maoxian_cp'>;

const isHeard = ({ id, guideBegin }: Stage) =>
  !guideBegin || id <= GlobalRef.s_SomeMgr.GetSvrVar(SrvSaveDefine.LAST_TALK);

/** Lets them speak, on the road; their last words begin the fight. False when nobody has anything to say. */
export function talkBefore(stage: Stage): boolean {
  if (isHeard(stage) || !GlobalRef.s_YinDao.AddGuide(stage.guideBegin)) return false;
  GlobalRef.s_SomeMgr.SaveSvrVar(SrvSaveDefine.LAST_TALK, stage.id);
  // He goes on from a victory, or from the page of his team.
  StageMgr.GetMe().OffOtherFLay();
  StageMgr.GetMe().CloseFloats();
  return true;
}

/** On a slow line they would come after their words. */
export function fetchTalk(stage: Stage | undefined) {
  if (stage && !isHeard(stage)) GlobalRef.s_YinDao.fetchSpeakers(stage.guideBegin);
}
