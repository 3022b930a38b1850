import type { CapacitorConfig } from '@capacitor/cli';

const config: CapacitorConfig = {
  // The two app stores know the app by different ids. The native project gets its id when its platform is added.
  appId: process.argv.includes('ios') ? 'com.lumavo.ios.app' : 'io.lumavo.pk',
  appName: 'Lumavo',
  // `npm run build` writes to this folder, with the settings of a deployment.
  webDir: 'dist',
  plugins: {
    // The app hides the splash screen itself.
    SplashScreen: { launchAutoHide: false },
    // The app shows messages that arrive while it is in front itself.
    PushNotifications: { presentationOptions: [] },
  },
};

export default config;
