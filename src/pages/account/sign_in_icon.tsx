import LoginRounded from '@mui/icons-material/LoginRounded';
import LogoutRounded from '@mui/icons-material/LogoutRounded';
import icons from '../../widgets/icons/mirrored.module.css';

/** Icon of the button "Logout" if the learner is signed in, otherwise of the button "Login". */
export function SignInIcon({ isSignedIn }: { isSignedIn: boolean }) {
  const Icon = isSignedIn ? LogoutRounded : LoginRounded;
  return <Icon className={icons.mirrored} />;
}
