/** Adds the names that are new in the code to the list. */
import { namesInCode } from './names_in_code';
import { addNames } from './stored_names';

addNames(namesInCode());
