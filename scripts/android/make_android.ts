/**
 * Makes the Android app around the built one: the project in android/, anew each time, and the package where there is
 * an Android SDK. What the project has of its own lies in scripts/android/.
 */
import { execFileSync } from 'node:child_process';
import {
  copyFileSync,
  cpSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';
import project from '../../package.json' with { type: 'json' };

const resources = 'android/app/src/main/res';

function makeProject(): void {
  rmSync('android', { recursive: true, force: true });
  execFileSync(process.execPath, ['node_modules/@capacitor/cli/bin/capacitor', 'add', 'android'], {
    stdio: 'inherit',
  });
  copyFileSync(
    'scripts/android/MainActivity.java',
    'android/app/src/main/java/com/tavolen/app/MainActivity.java',
  );
  edit('android/variables.gradle', [
    // The first whose web view can keep the learner's records.
    ['minSdkVersion = 23', 'minSdkVersion = 24'],
    // What the store asks of new versions.
    ['compileSdkVersion = 35', 'compileSdkVersion = 36'],
    ['targetSdkVersion = 35', 'targetSdkVersion = 36'],
  ]);
  edit('android/app/build.gradle', [
    ['versionCode 1\n', `versionCode ${versionCode(project.version)}\n`],
    ['versionName "1.0"', `versionName "${project.version}"`],
  ]);
}

/** Puts the app's pictures in place of those that every new project has. */
function addResources(): void {
  for (const folder of readdirSync(resources)) {
    if (/^(drawable|mipmap)/.test(folder)) rmSync(join(resources, folder), { recursive: true });
  }
  rmSync(join(resources, 'values/ic_launcher_background.xml'));
  cpSync('scripts/android/res', resources, { recursive: true });
  for (const [icon, target] of [
    ['icon-maskable-512', 'drawable-nodpi/icon'],
    ['icon-192', 'mipmap-xxxhdpi/ic_launcher'],
  ]) {
    const file = join(resources, `${target}.png`);
    mkdirSync(join(file, '..'), { recursive: true });
    copyFileSync(`public/assets/icons/${icon}.png`, file);
  }
  mkdirSync(join(resources, 'raw'), { recursive: true });
  copyFileSync('public/assets/certs/isrgrootx1.pem', join(resources, 'raw/isrgrootx1.pem'));
  edit('android/app/src/main/AndroidManifest.xml', [
    [
      'android:roundIcon="@mipmap/ic_launcher_round"',
      'android:networkSecurityConfig="@xml/network_security_config"',
    ],
    // Else older devices don't tell how much of the page the keyboard covers.
    ['android:launchMode=', 'android:windowSoftInputMode="adjustResize"\n            android:launchMode='],
  ]);
}

function edit(file: string, changes: [before: string, after: string][]): void {
  let text = readFileSync(file, 'utf8');
  for (const [before, after] of changes) {
    if (!text.includes(before)) throw new Error(`${file} has no ${before.trim()} any more`);
    text = text.replace(before, after);
  }
  writeFileSync(file, text);
}

/** Grows with every version: 10800 for 1.8.0. */
function versionCode(version: string): number {
  return version.split('.').reduce((code, part) => code * 100 + Number(part), 0);
}

function findSdk(): string | undefined {
  const { ANDROID_HOME, ANDROID_SDK_ROOT } = process.env;
  const usual = ['Android/Sdk', 'Library/Android/sdk'].map(folder => join(homedir(), folder));
  return [ANDROID_HOME, ANDROID_SDK_ROOT, ...usual].find(folder => folder && existsSync(folder));
}

makeProject();
addResources();
const sdk = findSdk();
if (sdk) {
  execFileSync('./gradlew', ['assembleDebug'], {
    cwd: 'android',
    stdio: 'inherit',
    env: { ...process.env, ANDROID_HOME: sdk },
  });
  console.log('\nThe package is android/app/build/outputs/apk/debug/app-debug.apk');
} else {
  console.log(
    '\nThe project is in android/. No package was built, since there is no Android SDK: install one, tell where it is ' +
      'in ANDROID_HOME, and run this again.',
  );
}
