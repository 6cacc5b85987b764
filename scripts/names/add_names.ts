/** Adds new settings, columns and enumeration members to the list of names in stored data: `npm run names`. */
import { namesInCode } from './names_in_code';
import { addNames } from './stored_names';

addNames(namesInCode());
