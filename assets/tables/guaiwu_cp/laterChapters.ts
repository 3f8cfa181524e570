/**
 * Who stands on the campaign's later stages: those of a chapter share their monsters, which keeps
 * the tables small.
 */

import { foeRow, stageFoes, stageForce } from '#balance';
import { chapters, stagesOf } from '../../balance/chapters';
import { type Group, ledByBoss, teamOn } from './campaign';

/** The leader fights, and whoever else would takes his place. */
function ledBy(leader: number, names: readonly string[]) {
  const team = [...names];
  [team[1], team[leader]] = [names[leader]!, names[1]!];
  return team;
}

const all = chapters.map((chapter) => {
  const own = stagesOf(chapter);
  const first = own[0]!.stage;
  const rows = new Map<string, ReturnType<typeof foeRow>>();
  const rowOf = ({ name, kind }: Group, force: number) => {
    const key = `${name} ${kind} ${force}`;
    const id = 1_000_001 + first * 10 + rows.size;
    const row = rows.get(key) ?? foeRow(id, { name, kind, level: stageFoes(first), force });
    rows.set(key, row);
    return row;
  };
  const lineUps = own.map(({ stage, insID, part, at }) => {
    const { boss, foes } = chapter;
    const groups =
      part < foes.length ? teamOn(stage, at, ledBy(part, foes)) : ledByBoss(boss, foes);
    const placed = groups.flatMap((group) => {
      const { 怪物ID } = rowOf(group, stageForce(stage));
      return group.places.map((place) => `${怪物ID}_${place}`);
    });
    return { 副本id: insID, 显示怪物: placed.join('|') };
  });
  return { rows: [...rows.values()], lineUps };
});

/** For `shuaguai_cp`. */
export const lineUps = all.flatMap(({ lineUps }) => lineUps);

export default all.flatMap(({ rows }) => rows);
