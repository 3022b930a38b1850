import type { CapacitorConfig } from '@capacitor/cli';

const config: CapacitorConfig = { appId: 'io.lumavo.pk', appName: 'Lumavo', webDir: 'www' };

export default config;
