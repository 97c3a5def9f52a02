// Loaded before every command, and written so that even a very old Node.js can read it.
const version = process.versions.node.split('.').map(Number);
if (version[0] < 20 || (version[0] === 20 && version[1] < 19)) {
  console.error('✗ Node.js ' + process.versions.node + ' is too old: install version 20.19 or newer.');
  process.exit(1);
}
