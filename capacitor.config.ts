import type { CapacitorConfig } from '@capacitor/cli';

const config: CapacitorConfig = {
  // The stores know the app by two ids. The shell is given one when its platform is added.
  appId: process.argv.includes('ios') ? 'com.lumavo.ios.app' : 'io.lumavo.pk',
  appName: 'Lumavo',
  // Only builds with the settings of a deployment land there.
  webDir: 'dist',
  plugins: {
    // The app hides the splash screen itself.
    SplashScreen: { launchAutoHide: false },
    // The app shows messages that arrive while it is in front itself.
    PushNotifications: { presentationOptions: [] },
  },
};

export default config;
