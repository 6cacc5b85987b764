/** Adds new names in the code to the list of stored names. */
import { namesInCode } from './names_in_code';
import { addNames } from './stored_names';

addNames(namesInCode());
