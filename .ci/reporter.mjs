/**
 * Writes the results of all test files to `RESULTS` each time one has ended, so that they are right
 * however the run ends. A file that hangs or whose process has crashed remains without a result.
 */

import { writeFileSync } from 'node:fs';
import { relative } from 'node:path';

export default class {
  results = {};

  onTestRunStart(specifications) {
    for (const { moduleId } of specifications) this.save(moduleId, null);
  }

  onTestModuleEnd(module) {
    const tests = [...module.children.allTests()];
    const count = (state) => tests.filter((test) => test.result().state === state).length;
    this.save(module.moduleId, {
      passed: count('passed'),
      // Files that can't be loaded have errors, but no tests.
      failed: count('failed') + module.errors().length,
      retried: tests.filter((test) => test.diagnostic()?.flaky).map(({ fullName }) => fullName),
      isLean: tests.some((test) => test.meta().isLean),
    });
  }

  save(path, result) {
    this.results[relative('.', path)] = result;
    writeFileSync(process.env.RESULTS, JSON.stringify(this.results));
  }
}
