/*
 * Compares each chosen skill with those before it, by hero and motif function; requiring over 200
 * skills stops an empty table from passing.
 */
import { expect, test } from 'vitest';
import { chosenSkills } from './skills';

test('no hero shows the same thing for two skills', () => {
  const skills = chosenSkills();
  const twice = skills.filter((skill, at) =>
    skills.slice(0, at).some(({ hero, motif }) => hero === skill.hero && motif === skill.motif),
  );
  expect(skills.length).toBeGreaterThan(200);
  expect(twice.map(({ name }) => name)).toEqual([]);
});
