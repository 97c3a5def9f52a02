let answered = false;

/**
 * An answer has come for somebody who has signed out since. What waited for it goes on within this same task, so their
 * next request is known as theirs only if it follows at once. What takes time, such as making a picture ready, is done in
 * the function that gives that request its body, as `subir` does: the client has refused the request by then.
 */
export function answerFormerPerson() {
  answered = true;
  setTimeout(() => {
    answered = false;
  }, 0);
}

/** Whether the code that runs now works for somebody who has signed out: whoever is here now is told nothing of it. */
export const worksForFormerPerson = () => answered;
