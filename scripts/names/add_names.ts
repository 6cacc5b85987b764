/** Adds names that are new in the code to the list of stored names: `npm run names`. */
import { namesInCode } from './names_in_code';
import { addNames } from './stored_names';

addNames(namesInCode());
