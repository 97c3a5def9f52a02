/*
 * Checks that the native projects Expo generates agree with the tables of editions, permissions
 * and needs. A few workers share one queue of editions; for each, the repository is copied to a
 * temporary folder, prebuilt there, read back as facts and compared. Each edition prints a tick or
 * its differences, and a failure in one does not stop the others. Apart from that, the manifests
 * of the direct dependencies are searched for permissions that no table knows. The exit code is 0
 * only if both checks find nothing.
 */
import { execFile } from 'node:child_process';
import { cpSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { promisify } from 'node:util';

import { APP_VARIANTS, type AppVariant } from '../src/shared/edition/appVariants';
import { brandMetaFor } from '../src/shared/edition/brands';
import { resolveBundleId } from '../src/shared/edition/bundleIds';
import { permissionsFor, SENSITIVE_PERMISSIONS } from '../config/permissions';
import { resolveAppVersion } from '../src/shared/edition/versions';
import { backgroundModesFor, unmetNeeds } from './nativeNeeds';
import { androidFacts, iosFacts, isHarmless } from './nativeProject';

/**
 * Generates the Android and iPhone projects of every edition in a folder of their own, and compares names, ids,
 * versions, link schemes and permissions with the tables, and what they hold with what the features need:
 * `npx tsx scripts/prebuildAll.ts [edition...]`.
 */

const root = path.resolve(__dirname, '..');
/**
 * Matched against whole names at the top of the repository only. Without `android` and `ios`,
 * prebuild starts from nothing; `node_modules` is linked instead of copied.
 */
const LEFT_OUT = /^(node_modules|android|ios|dist.*|\.git|\.expo|\.cache|test-results|playwright-report)$/;
const AT_ONCE = 3;

async function check(variant: AppVariant) {
  const [brand, flavor] = APP_VARIANTS[variant];
  const { displayName, scheme, schemesExtra = [] } = brandMetaFor(brand).variants[flavor]!;
  const { android, iosInfoPlist } = permissionsFor(flavor);
  // What both platforms must show. The schemes are sorted because the facts are sorted too, and
  // lists are compared in order.
  const wanted = {
    name: displayName,
    id: resolveBundleId(brand, flavor),
    version: resolveAppVersion(brand, flavor),
    schemes: [scheme, ...schemesExtra].sort(),
  };

  // A folder for each run, since editions prebuilt at the same time would overwrite each other's
  // `android` and `ios`.
  const folder = mkdtempSync(path.join(tmpdir(), `kovri-${variant}-`));
  try {
    for (const name of readdirSync(root))
      if (!LEFT_OUT.test(name)) cpSync(path.join(root, name), path.join(folder, name), { recursive: true });
    symlinkSync(path.join(root, 'node_modules'), path.join(folder, 'node_modules'));
    // Brand and flavour reach the app's configuration through the environment, set after
    // `process.env` so that they win over the caller's.
    await promisify(execFile)('npx', ['expo', 'prebuild', '--no-install'], {
      cwd: folder,
      env: { ...process.env, CI: '1', KOVRI_BRAND: brand, KOVRI_FLAVOR: flavor },
    });
    const [forAndroid, forIos] = [await androidFacts(folder), iosFacts(folder)];
    const backgroundModes = backgroundModesFor(flavor);
    const differences = [
      ...differing('Android', forAndroid, { ...wanted, permissions: [...android].sort() }),
      ...differing('iOS', forIos, { ...wanted, texts: iosInfoPlist, backgroundModes }),
      ...unmetNeeds(flavor, 'android', forAndroid.holds),
      ...unmetNeeds(flavor, 'ios', forIos.holds),
    ];
    console.log(`${differences.length === 0 ? '✓' : '✗'} ${displayName}`);
    differences.forEach((line) => console.log(`    ${line}`));
    return differences.length === 0;
  } catch (error) {
    // A failed command carries its own `stderr`; if that is empty or absent, the error itself is
    // printed.
    console.log(`✗ ${displayName}\n${(error as { stderr?: string }).stderr || String(error)}`);
    return false;
  } finally {
    // Runs after the returns above as well. It removes the link to `node_modules`, not the
    // packages behind it.
    rmSync(folder, { recursive: true, force: true });
  }
}

/**
 * Sorts the keys of objects at every depth, so `{b: 1, a: 2}` and `{a: 2, b: 1}` give the same
 * text. Arrays keep their order.
 */
const inOrder = (value: unknown) =>
  JSON.stringify(value, (_key, part: unknown) =>
    part && typeof part === 'object' && !Array.isArray(part)
      ? Object.fromEntries(Object.entries(part).sort(([a], [b]) => a.localeCompare(b)))
      : part,
  );

/**
 * Goes by the keys of `wanted`, so further facts such as `holds` are not compared here.
 */
const differing = (platform: string, found: Record<string, unknown>, wanted: Record<string, unknown>) =>
  Object.keys(wanted)
    .filter((key) => inOrder(found[key]) !== inOrder(wanted[key]))
    .map((key) => `${platform} ${key}: ${inOrder(found[key])} instead of ${inOrder(wanted[key])}`);

/** A package may ask for something that no edition has decided about yet. */
function unknownPermissions() {
  const { dependencies } = JSON.parse(readFileSync(path.join(root, 'package.json'), 'utf8')) as {
    dependencies: Record<string, string>;
  };
  return Object.keys(dependencies).flatMap((name) => {
    const file = path.join(root, 'node_modules', name, 'android/src/main/AndroidManifest.xml');
    let manifest = '';
    try {
      manifest = readFileSync(file, 'utf8');
    } catch {
      // A package without an Android manifest at this path asks for nothing.
      return [];
    }
    return [...manifest.matchAll(/<uses-permission[^>]*android:name="([^"]+)"/g)]
      .map((match) => match[1]!)
      .filter((permission) => !isHarmless(permission) && !SENSITIVE_PERMISSIONS.includes(permission))
      .map((permission) => `${name} asks for ${permission}, which no table of permissions knows`);
  });
}

async function main() {
  const asked = process.argv.slice(2) as AppVariant[];
  const queue = asked.length > 0 ? asked : (Object.keys(APP_VARIANTS) as AppVariant[]);
  // Counted before the workers start, because they empty the queue.
  const total = queue.length;
  const unknown = unknownPermissions();
  unknown.forEach((line) => console.log(`✗ ${line}`));
  let passed = 0;
  // `shift` takes an edition out before anything is awaited, so no two workers get the same one.
  // With fewer editions than workers, the surplus ones end at once.
  const worker = async () => {
    for (let next = queue.shift(); next; next = queue.shift()) if (await check(next)) passed += 1;
  };
  await Promise.all(Array.from({ length: AT_ONCE }, worker));
  console.log(`${passed} of ${total} editions`);
  process.exit(passed === total && unknown.length === 0 ? 0 : 1);
}

void main();
