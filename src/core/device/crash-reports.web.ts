// Browsers have no crash-report service: nothing is collected there.
export const crashReports = {
  addLine: async (_line: string) => {},
  setUserId: async (_id: string) => {},
  setAttribute: async (_name: string, _value: string) => {},
}
