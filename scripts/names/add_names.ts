/**
 * Adds new settings, database columns and enumeration members to the list of names that must never change, because
 * learners' saved data contains them.
 */
import { namesInCode } from './names_in_code';
import { addNames } from './stored_names';

addNames(namesInCode());
