/** Runs the server: `npx tsx server --port 8080 --data .data --slow 200 --refuse 1.9=242`. */

import { parseArgs } from 'node:util';
import { rehearse } from './core/rehearsal';
import { normal, setSwitches } from './core/switches';
import { startServer } from './startServer';

const names = ['port', 'data', ...Object.keys(normal)];
const options = Object.fromEntries(names.map((name) => [name, { type: 'string' as const }]));
const { port = '8080', data = '.data', ...texts } = parseArgs({ options }).values;
const switches = { ...normal, gifts: false };
setSwitches(switches, texts as Record<string, string>);
try {
  const server = await startServer({ port: Number(port), data: String(data), switches });
  rehearse(server.world);
  console.log(`The game runs for the players of this machine: http://localhost:${server.port}`);
} catch (error) {
  const { code, message } = error as NodeJS.ErrnoException;
  const isTaken = code === 'EADDRINUSE';
  const advice = `Port ${port} is taken. Name another one: npm start -- --port ${Number(port) + 1}`;
  console.error(isTaken ? advice : message);
  process.exit(1);
}
