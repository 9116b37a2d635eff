/** What a person answered who asks to join the workspace. */
export interface ContactRequest {
  id: string
  phoneNumber: string
  firstName: string
  lastName: string
  nin: string
  introduction: string
  numberOfQuestions: number
  epilogue: string
  form: ContactRequestAnswer[]
}

export interface ContactRequestAnswer {
  questionNumber: number
  question: string
  answer: string
}
