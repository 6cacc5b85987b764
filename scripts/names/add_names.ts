/** Adds the names of new settings, database columns and enumeration members to the list of stored names. */
import { namesInCode } from './names_in_code';
import { addNames } from './stored_names';

addNames(namesInCode());
