/** Runs before `npm start` in plain Node, as the server itself can't start without its packages. */

import { existsSync, readFileSync } from 'node:fs';

const INSTALLED = 'node_modules/.package-lock.json';

const packagesIn = (file) => JSON.parse(readFileSync(file, 'utf8')).packages;

function areCurrent() {
  // Other package managers write no such list.
  if (!existsSync(INSTALLED)) return existsSync('node_modules');
  const installed = packagesIn(INSTALLED);
  const { '': _project, ...needed } = packagesIn('package-lock.json');
  // Linked packages have no version here, and bring their own dependencies.
  const hasLinks = Object.values(installed).some(({ link }) => link);
  return Object.entries(needed).every(([path, { version, optional }]) => {
    // Optional packages may be for other systems.
    const present = installed[path];
    return present ? present.link || present.version === version : optional || hasLinks;
  });
}

if (!areCurrent()) {
  console.error('Packages are missing or old. Run this first: npm ci --include=dev');
  process.exit(1);
}
