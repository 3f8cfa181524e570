/** Runs before `npm start` in plain Node, as the server itself can't start without its packages. */

import { existsSync, readFileSync } from 'node:fs';

const read = (file) => JSON.parse(readFileSync(file, 'utf8'));
const { dependencies, devDependencies } = read('package.json');

function isCurrent([name, range]) {
  const file = `node_modules/${name}/package.json`;
  const least = range.replace(/^\D+/, '');
  return existsSync(file) && read(file).version.localeCompare(least, 'en', { numeric: true }) >= 0;
}

if (!Object.entries({ ...dependencies, ...devDependencies }).every(isCurrent)) {
  console.error('Packages are missing or old. Run this first: npm ci --include=dev');
  process.exit(1);
}
