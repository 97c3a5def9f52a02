let answered = false;

/** An answer has come for somebody who has signed out since. What waited for it goes on within this same task. */
export function answerFormerPerson() {
  answered = true;
  setTimeout(() => {
    answered = false;
  }, 0);
}

/** Whether the code that runs now works for somebody who has signed out: whoever is here now is told nothing of it. */
export const worksForFormerPerson = () => answered;
