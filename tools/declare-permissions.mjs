// Writes into the native project which permissions the app may ask for. Without that, the phone refuses them without asking.
// It runs after each sync, since the native projects are created again from their templates.
import { readFile, writeFile } from 'node:fs/promises';

const declarations = {
  android: {
    file: 'android/app/src/main/AndroidManifest.xml',
    before: '</manifest>',
    lines: [
      ...['CAMERA', 'RECORD_AUDIO', 'MODIFY_AUDIO_SETTINGS', 'READ_SMS'].map(
        (name) => `<uses-permission android:name="android.permission.${name}" />`,
      ),
      '<uses-feature android:name="android.hardware.camera" android:required="false" />',
      '<uses-feature android:name="android.hardware.telephony" android:required="false" />',
      // Lets the app see whether the partner app is installed.
      '<queries><package android:name="io.lumavop.pk" /></queries>',
    ],
  },
  ios: {
    file: 'ios/App/App/Info.plist',
    before: '</dict>\n</plist>',
    lines: [
      '<key>NSCameraUsageDescription</key><string>For your pictures, for scanning codes and for video calls.</string>',
      '<key>NSMicrophoneUsageDescription</key><string>For video calls.</string>',
      '<key>NSPhotoLibraryUsageDescription</key><string>For the pictures you choose.</string>',
    ],
  },
};

// A sync also visits the web, which declares nothing.
const declaration = declarations[process.env.CAPACITOR_PLATFORM_NAME];
if (declaration) {
  const { file, before, lines } = declaration;
  const project = await readFile(file, 'utf8');
  const missing = lines.filter((line) => !project.includes(line));
  await writeFile(
    file,
    project
      .replace(before, () => [...missing, before].join('\n'))
      // Android's backups would hold the stored sign-in.
      .replace('android:allowBackup="true"', 'android:allowBackup="false"'),
  );
}
