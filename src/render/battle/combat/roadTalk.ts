/**
 * Dialogues before some stages, and during some fights. Each plays once, whatever the fight's
 * outcome, and only for players with tutorials.
 */

import { SrvSaveDefine } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { campaign } from '#logic/entity/Campaign';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import { StageMgr } from '../../StageMgr';
import type { StoryStep } from '../action/ActionStory';
import type { Instance } from '../MgrFightRec';

type Stage = Row<'maoxian_cp'>;

const isDone = ({ id, guideBegin }: Stage) =>
  !guideBegin || id <= GlobalRef.s_SomeMgr.GetSvrVar(SrvSaveDefine.LAST_TALK);

/**
 * Starts the stage's dialogue on the road; its last line starts the fight. Returns false if there
 * is none.
 */
export function talkBefore(stage: Stage): boolean {
  if (isDone(stage) || !GlobalRef.s_YinDao.tell(stage.guideBegin)) return false;
  GlobalRef.s_SomeMgr.SaveSvrVar(SrvSaveDefine.LAST_TALK, stage.id);
  // The player may come from a victory screen, the city or the line-up page.
  StageMgr.GetMe().OffOtherFLay();
  StageMgr.GetMe().CloseFloats();
  GlobalRef.s_FunEntry.Turn2Combat();
  return true;
}

/** Preloads the speakers' pictures, which would appear too late on a slow connection. */
export function preloadTalk(stage: Stage | undefined) {
  if (stage && !isDone(stage)) GlobalRef.s_YinDao.fetchSpeakers(stage.guideBegin);
}

/** The dialogue during the next stage's fight, if this is the first attempt. */
export function takeStory(fight: Instance): readonly StoryStep[] {
  const { s_SomeMgr: settings, s_YinDao: guides } = GlobalRef;
  const { id = 0, insID } = campaign.stage ?? {};
  const story = CmnTable.GetLBList('storybase_cp').filter(({ stage }) => stage === id);
  const isDone = id <= settings.GetSvrVar(SrvSaveDefine.LAST_MOMENT);
  if (!story.length || insID !== fight.id || isDone || guides.isSilent) return [];
  settings.SaveSvrVar(SrvSaveDefine.LAST_MOMENT, id);
  return story;
}
