export { App } from '@capacitor/app';
export { Browser } from '@capacitor/browser';
export { LocalNotifications } from '@capacitor/local-notifications';
export { SafeArea, SystemBarsStyle, SystemBarsType } from '@capacitor-community/safe-area';
export { AppReview } from '@capawesome/capacitor-app-review';
