/** Test page with the field for an email address. Opens much faster than the whole page for signing in. */
import { EmailField } from '../../src/pages/login/login_field';
import { show } from './show';

show(<EmailField failedAttempts={0} />);
