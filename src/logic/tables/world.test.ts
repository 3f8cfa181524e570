/*
 * Checks the built game data as a whole: that its tables can be read, and that rows agree with
 * each other and with the files beside them. The first test loads both bundles, and the others
 * look up rows without loading anything, so they rely on it having run before.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { CmnTable, GetLB } from './CmnTable';
import { game } from './game';
import { TableNames } from './TableNames';
import { TableParser } from './TableParser';

test('every table is bundled, and every row can be parsed', () => {
  const log: string[] = [];
  const note = (message: string) => log.push(message);
  game.log = { error: note, fatal: note };
  const parser = new TableParser();
  parser.parse(readFileSync('build/world/template/nameTable'));
  parser.parse(readFileSync('build/world/template/sgTabs'));

  // Rows are parsed on demand, so listing a table is what brings its errors into the log.
  for (const name of Object.values(TableNames)) CmnTable.GetLBList(name);
  expect(log).toEqual([]);
  expect(GetLB('String_cp').getDetail(100366)?.content).toBe('确定');
  expect(GetLB('thename_cp_utf8').getDetail(0, { tag: 1 }, true).list.length).toBeGreaterThan(50);
});

test('every figure has a row with the lengths of its animations', () => {
  // Each directory is named after the id of its figure.
  const figures = readdirSync('build/world/avatar').map(Number);
  expect(figures.filter((id) => !GetLB('moxing_cp').find(id))).toEqual([]);
});

test('no two heroes have ultimate skills that look alike', () => {
  const ofHeroes = CmnTable.GetLBList('jinengbiaoxian_cp').filter(
    ({ id, castWord }) => castWord && id % 10 === 1 && id < 20_000,
  );
  const looks = ofHeroes.map((skill) => {
    const { id, castMotion, castEff, fullScreenEff, explodeEff, flyEff, beatEff } = skill;
    const parts = [castMotion, castEff, fullScreenEff, explodeEff, flyEff, beatEff];
    return { id, look: parts.join(' ') };
  });
  // Guards against a filter that matches nothing, with which the comparison below would pass
  // unnoticed.
  expect(looks.length).toBeGreaterThan(50);
  expect(
    looks.filter(({ look }, at) => looks.findIndex((one) => one.look === look) !== at),
  ).toEqual([]);
});

test("no chapter of the campaign has another's name, and no part either", () => {
  const stages = CmnTable.GetLBList('maoxian_cp');
  // The map keeps one name per chapter id, however many stages the chapter has.
  const chapters = [...new Map(stages.map((one) => [one.chapterID, one.chapterName])).values()];
  // Neighbouring stages of one part count once. Names A, A, B, A become A, B, A, and the returning
  // A is reported.
  const parts = stages.map(({ insName }) => insName).filter((name, i, all) => name !== all[i - 1]);
  const names = [...chapters, ...parts];
  expect(names.filter((name, i) => names.indexOf(name) !== i)).toEqual([]);
});

test('every dialogue before a stage ends with the fight', () => {
  const FIGHT = 144;
  const steps = GetLB('yindao_cp');
  const lastAction = (id: number): number => {
    const step = steps.find(id);
    // Follows the chain to its last step. A missing step yields 0, which fails the comparison with
    // `FIGHT`.
    return step?.nextID ? lastAction(step.nextID) : (step?.gameAct ?? 0);
  };
  const talks = CmnTable.GetLBList('maoxian_cp').filter(({ guideBegin }) => guideBegin);
  expect(talks.length).toBeGreaterThan(0);
  expect(talks.filter(({ guideBegin }) => lastAction(guideBegin) !== FIGHT)).toEqual([]);
});
