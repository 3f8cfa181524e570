/*
 * Checks how status effects act on a creature: their icons, remaining rounds and the look of its
 * figure. The table of statuses is loaded once, while each test gets a new creature whose figure
 * is a plain object that records model changes. The tests attach and remove statuses by id and
 * then read the creature's state and that object.
 */
import { beforeEach, expect, test } from 'vitest';
import { loadTable } from '../../../tests/loadTable';
import { RecordCret, type StatusEntry } from './RecordCret';

loadTable(
  'zhuangtai_cp',
  '状态id,状态等级,持续回合,是否需要显示,替换规则,状态组id,状态图标,特殊表现,生效时使用其他模型,模型是否受时装影响,状态改变alpha,状态染色',
  '1,1,3,1,0,0,poison,0,0,0,-1,0',
  '2,1,3,1,4,9,fire,0,0,0,-1,2',
  '3,1,3,1,4,9,flame,0,0,0,-1,1',
  '4,1,2,0,0,0,bear,7,500,1,40,0',
  '5,1,2,1,0,0,down,99,0,0,-1,',
  '6,1,2,1,0,0,ghost,0,600,0,70,3',
);

let creature: RecordCret;
let figure: { log: string[] } & Record<string, any>;
const status = (id: number, more: Partial<StatusEntry> = {}): StatusEntry => ({
  dwStatusId: id,
  dwLevel: 1,
  statusplies: 1,
  dwRestRound: 0,
  changetype: 1,
  ...more,
});

beforeEach(() => {
  creature = new RecordCret();
  const log: string[] = [];
  figure = {
    log,
    data: { arModels: ['10', 0] },
    AlphaStay: -1,
    dye: 0,
    // Writes the model back as well as logging it, so a test can check both the current model and
    // the order of the switches.
    changeModel: ({ model }: { model: string }) => {
      figure.data.arModels[0] = model;
      log.push(model);
    },
    AddState_Eff: () => undefined,
    DelState_Eff: () => undefined,
  };
  creature.sv('model', figure as never);
});

// Statuses 2 and 3 are both in group 9, so their plies add up, 1 + 2 = 3, under the icon of the
// one attached first. Status 4 has 0 in the display column and is left out.
test('status effects of a team share an icon, hidden ones have none', () => {
  for (const id of [1, 2, 4]) creature.attachState(status(id));
  creature.attachState(status(3, { statusplies: 2 }));
  expect(creature.getPackageBuff()).toEqual([
    { icon: 'poison', statusplies: 1 },
    { icon: 'fire', statusplies: 3 },
  ]);
});

test('a changed status effect keeps its remaining rounds, a new one resets them', () => {
  creature.attachState(status(1));
  creature.states.get(1)!.dwRestRound = 1;
  creature.attachState(status(1, { changetype: 0, statusplies: 5 }));
  expect(
    creature.stateArr.map(({ dwRestRound, statusplies }) => [dwRestRound, statusplies]),
  ).toEqual([[1, 5]]);
  // Change type 4 puts the rounds back to the 3 of the table, whereas type 0 above kept the 1 that
  // was left.
  creature.attachState(status(1, { changetype: 4 }));
  expect(creature.stateArr[0]?.dwRestRound).toBe(3);
  // The table has no row 666, so nothing is attached.
  creature.attachState(status(666));
  expect(creature.states.size).toBe(1);
});

test('the round in which several status effects begin counts for none of them', () => {
  for (const id of [1, 2]) creature.attachState(status(id));
  expect(creature.stateArr.map(({ bNew }) => bNew)).toEqual([true, true]);
});

test('transforms, and back', () => {
  creature.sv('insData', { fashionTpl: { modelOff: 12 } as never });
  creature.attachState(status(4));
  // Model 500 depends on the outfit, whose offset 12 makes it 12500; an alpha of 40 becomes 0.4.
  expect([figure.log, figure.AlphaStay, creature.paralysis]).toEqual([['12500'], 0.4, true]);
  creature.attachState(status(5));
  creature.deleteStatus(4, true);
  // Status 5 outlasts status 4: the figure gets back its model 10 and alpha -1, but the creature
  // stays beaten down.
  expect([figure.log, figure.AlphaStay]).toEqual([['12500', '10'], -1]);
  expect([creature.paralysis, creature.v('beatenDown')]).toEqual([false, true]);
});

test('when several effects change the figure, the remaining ones decide', () => {
  const looks = () => [figure.data.arModels[0], figure.AlphaStay, figure.dye];
  for (const id of [4, 3, 6, 2]) creature.attachState(status(id));
  // Model and alpha come from status 6, attached after 4. Status 2 came last but has no model and
  // an alpha of -1, so it decides only the dye.
  expect(looks()).toEqual(['600', 0.7, 2]);
  creature.deleteStatus(2);
  // The dye falls back to the 1 of status 3, not to the 3 of status 6.
  expect(looks()).toEqual(['600', 0.7, 1]);
  creature.deleteStatus(6);
  expect(looks()).toEqual(['500', 0.4, 1]);
  for (const id of [3, 4]) creature.deleteStatus(id);
  expect(looks()).toEqual(['10', -1, 0]);
});
