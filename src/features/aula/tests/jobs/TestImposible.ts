/** The platform answered, but there is nothing to play. The message is for the student. */
export class TestImposible extends Error {}
