/** Lets a chain of steps end where the person leaves it. */
export const startVisit = () => {
  let isOver = false
  return {
    /** Never settles once the visit is over, so nothing follows. */
    during: <T>(step: Promise<T>) =>
      new Promise<T>((resolve, reject) => {
        step.then(
          value => isOver || resolve(value),
          error => isOver || reject(error),
        )
      }),
    end: () => {
      isOver = true
    },
  }
}
export type Visit = ReturnType<typeof startVisit>
