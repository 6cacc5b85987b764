/** Runs a program from this folder that imports the app's modules: `tsx scripts/texts/with_app.ts read_lessons fr`. */
import { withModules } from '../build/module_server';

const [program] = process.argv.splice(2, 1);
try {
  await withModules(importModule => importModule(`/scripts/texts/${program}.ts`));
} catch (error) {
  // Plain errors and errors of `parseArgs` explain a wrong argument. Others, such as a `TypeError`, are faults of the
  // program and need their stack.
  const { name, code = '', message } = error as NodeJS.ErrnoException;
  console.error(name === 'Error' || code.startsWith('ERR_PARSE_ARGS') ? message : error);
  process.exitCode = 1;
}
