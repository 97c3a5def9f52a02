/*
 * Adds a call to `WritesOnce.install()` to the Android application's start and copies the Java
 * class it calls into the native project. Both halves are needed: the call does not compile
 * without the class.
 */
import { cpSync } from 'node:fs';
import path from 'node:path';

import { type ConfigPlugin, withDangerousMod, withMainApplication } from 'expo/config-plugins';

const START = '    super.onCreate()\n';
const INSTALL = '    com.kovri.network.WritesOnce.install()\n';

function install(application: string) {
  if (application.includes(INSTALL)) return application;
  // `replace` would change nothing without a word if the line were absent, so the build stops here
  // instead.
  if (!application.includes(START))
    throw new Error('withWritesOnce: MainApplication of the Android template has changed.');
  return application.replace(START, START + INSTALL);
}

/** Keeps Android from sending a write twice by itself; `WritesOnce.java` says how. */
const withWritesOnce: ConfigPlugin = (config) => {
  const installed = withMainApplication(config, (application) => {
    application.modResults.contents = install(application.modResults.contents);
    return application;
  });
  return withDangerousMod(installed, [
    'android',
    (project) => {
      const { projectRoot, platformProjectRoot } = project.modRequest;
      // The target folders must follow the package named in `INSTALL`.
      cpSync(
        path.join(projectRoot, 'plugins/WritesOnce.java'),
        path.join(platformProjectRoot, 'app/src/main/java/com/kovri/network/WritesOnce.java'),
      );
      return project;
    },
  ]);
};

export default withWritesOnce;
