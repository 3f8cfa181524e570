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
    const groups = [module, ...module.children.allSuites()];
    const withState = (state) => tests.filter((test) => test.result().state === state);
    this.save(module.moduleId, {
      passed: withState('passed').length,
      // Files that can't be loaded, or fail outside of their tests, have errors of their own.
      failed: [
        ...withState('failed').map(withReason),
        ...groups.flatMap((group) => group.errors()).map(reason),
      ],
      retried: tests.filter((test) => test.diagnostic()?.flaky).map(withReason),
      isLean: tests.some((test) => test.meta().isLean),
    });
  }

  save(path, result) {
    this.results[relative('.', path)] = result;
    writeFileSync(process.env.RESULTS, JSON.stringify(this.results));
  }
}

const withReason = (test) => `${test.fullName}: ${reason(test.result().errors[0])}`;
const reason = ({ message }) => message.split('\n')[0];
