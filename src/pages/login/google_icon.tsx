import { mdiGoogle } from '@mdi/js';
import SvgIcon from '@mui/material/SvgIcon';

/** Google's logo, a "G" in four colours. */
export const GoogleIcon = () => (
  <SvgIcon>
    <clipPath id="google">
      <path d={mdiGoogle} />
    </clipPath>
    <g clipPath="url(#google)">
      <path fill="#EA4335" d="M12 12 2 7V0h20v5z" />
      <path fill="#FBBC05" d="M12 12 2 7H0v10h2z" />
      <path fill="#34A853" d="M12 12 2 17v7h18v-5z" />
      <path fill="#4285F4" d="M12 10h12v14h-4v-5l-8-6z" />
    </g>
  </SvgIcon>
);
