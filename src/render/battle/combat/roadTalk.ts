/**
 * Before some stages people on the road have something to say, and in some fights, too: once, whatever comes of it. Whoever
 * wants no tutorials hears nobody.
 */

import { SrvSaveDefine } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { campaign } from '#logic/entity/Campaign';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import { StageMgr } from '../../StageMgr';
import type { StoryStep } from '../action/ActionStory';
import type { Instance } from '../MgrFightRec';

type Stage = Row<'maoxian_cp'>;

const isHeard = ({ id, guideBegin }: Stage) =>
  !guideBegin || id <= GlobalRef.s_SomeMgr.GetSvrVar(SrvSaveDefine.LAST_TALK);

/** Lets them speak, on the road; their last words begin the fight. False when nobody has anything to say. */
export function talkBefore(stage: Stage): boolean {
  if (isHeard(stage) || !GlobalRef.s_YinDao.AddGuide(stage.guideBegin)) return false;
  GlobalRef.s_SomeMgr.SaveSvrVar(SrvSaveDefine.LAST_TALK, stage.id);
  // He may go on from a victory, also in the city, or from the page of his team.
  StageMgr.GetMe().OffOtherFLay();
  StageMgr.GetMe().CloseFloats();
  GlobalRef.s_FunEntry.Turn2Combat();
  return true;
}

/** On a slow line they would come after their words. */
export function fetchTalk(stage: Stage | undefined) {
  if (stage && !isHeard(stage)) GlobalRef.s_YinDao.fetchSpeakers(stage.guideBegin);
}

/** What is said in the fight of the next stage, if this is its first one. */
export function hearStory(fight: Instance): readonly StoryStep[] {
  const { s_SomeMgr: settings, s_YinDao: guides } = GlobalRef;
  const { id = 0, insID } = campaign.stage ?? {};
  const story = CmnTable.GetLBList('storybase_cp').filter(({ stage }) => stage === id);
  const isHeard = id <= settings.GetSvrVar(SrvSaveDefine.LAST_MOMENT);
  if (!story.length || insID !== fight.id || isHeard || guides.isSilent) return [];
  settings.SaveSvrVar(SrvSaveDefine.LAST_MOMENT, id);
  return story;
}
