/*
 * Takes the `game` projects out of the normal configuration and runs them with one more setup
 * file, which reorders messages.
 */
import { defineConfig } from 'vitest/config';
import normal from '../../vitest.config.ts';

// The normal game tests, with messages in another order.
const { projects = [], ...test } = normal.test!;
/**
 * Returning an empty array drops a project, including those given only as a path.
 */
const games = projects.flatMap((project) =>
  typeof project === 'object' && 'test' in project && project.test?.name === 'game' ? project : [],
);

export default defineConfig({
  test: {
    ...test,
    root: '.',
    projects: games.map((game) => ({
      ...game,
      test: {
        ...game.test,
        setupFiles: [...(game.test!.setupFiles as string[]), 'tools/trouble/answerOrder.ts'],
      },
    })),
  },
});
