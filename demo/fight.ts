/**
 * Plays a single fight for film strips: `fight.html?record=file.json` names a record in the served
 * folder.
 */

import { create, scenes, stage } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { MgrStage } from '#logic/cmn/MgrStage';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { FProcMgr } from '#render/battle/FProcMgr';
import { MgrFightRec } from '#render/battle/MgrFightRec';
import '../src/allClasses';
import { startPlayer } from './player';
import { prepare, startWorld } from './world';

// Prepares the world, the player and the fight scene, hangs the layers and the fight handler where
// the game's code looks for them, and then plays the record that the address names. The order
// matters: the field is registered with the handler and given its record before it is turned on.
await startWorld();
await startPlayer();
await prepare(scenes.get('zhandou')!);
const layers = create(MgrStage);
RenderMgr.m_Float = layers.getFloat();
RenderMgr.m_TpLay = layers.getTips();
RenderMgr.m_Lowest = layers.getMain();
const field = create(FProcMgr);
const fights = create(MgrFightRec);
Object.assign(GlobalRef, { s_HandleFight: fights });
fights.RegFRLay(1, field);
const file = new URLSearchParams(location.search).get('record');
const record = await (await fetch(file!)).json();
field.SetFight(record, { mapActType: 1, mapRes: 1, maxRound: 15, name: '半路遇狼' } as never);
// Lets scripts in the page reach the field, the stage and the record by name.
Object.assign(globalThis, { field, stage, record });
field.TurnOn();
