import { Enumeration, enumerate } from '../../utils/enumeration';

/** Light or dark theme. `system` follows the device's setting. */
export class ThemeMode extends Enumeration {
  static readonly system = new ThemeMode();
  static readonly light = new ThemeMode();
  static readonly dark = new ThemeMode();
  static readonly values = enumerate('ThemeMode', ThemeMode);
}
