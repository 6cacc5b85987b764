import { Enumeration, enumerate } from '../../utils/enumeration';

/** Which theme the interface wears; `system` follows the device. */
export class ThemeMode extends Enumeration {
  static readonly system = new ThemeMode();
  static readonly light = new ThemeMode();
  static readonly dark = new ThemeMode();
  static readonly values = enumerate('ThemeMode', ThemeMode);
}
