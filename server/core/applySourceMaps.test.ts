/*
 * Serves a script with a source map and one without from a local server, then translates errors
 * for this site, for a foreign one, and a long text without any position.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { expect, test } from 'vitest';
import { applySourceMaps } from './applySourceMaps';

test('error positions are translated to the sources, except for scripts of other sites', async () => {
  // The second line of the script was compiled from the fifth of the source.
  const map = { version: 3, sources: ['../../src/garden.ts'], names: [], mappings: ';AAIA' };
  const files: Record<string, string> = {
    '/assets/game.js': 'begin();\nfail();\n//# sourceMappingURL=game.js.map\n',
    '/assets/game.js.map': JSON.stringify(map),
    '/plain.js': 'fail();',
  };
  const server = createServer(({ url }, response) => response.end(files[url!]));
  await new Promise<void>((done) => server.listen(0, '127.0.0.1', done));
  const site = `http://localhost:${(server.address() as AddressInfo).port}/`;
  const errors = [
    `Error: no row\n at grow (${site}assets/game.js?t=17:2:1)`,
    `at ${site}plain.js:1:1`,
  ];
  // The query `?t=17` is dropped. `../../src/garden.ts` can't climb above the root from
  // `/assets/`, which leaves `src/garden.ts`. The script without a map keeps its position.
  expect(await applySourceMaps(errors, site)).toEqual([
    'Error: no row\n at grow (src/garden.ts:5)',
    errors[1],
  ]);
  expect(await applySourceMaps(errors, 'http://localhost:1/')).toEqual(errors);
  // Took minutes once.
  const long = ['http:'.repeat(100_000)];
  expect(await applySourceMaps(long, site)).toEqual(long);
  server.close();
});
