/** Runs a program from this folder that imports the app's modules: `tsx scripts/texts/with_app.ts read_lessons fr`. */
import { withModules } from '../build/module_server';

const [program] = process.argv.splice(2, 1);
try {
  await withModules(importModule => importModule(`/scripts/texts/${program}.ts`));
} catch (error) {
  // Plain errors explain a wrong argument. Others, such as a `TypeError`, are faults of the program and need their stack.
  console.error(error instanceof Error && error.name === 'Error' ? error.message : error);
  process.exitCode = 1;
}
