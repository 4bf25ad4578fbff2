/*
 * Describes the forms for a doctor's record as data: titles, questions, fields, and the route that
 * "Skip" opens. The chain runs from basic through experience and myself to fees, and leaves for
 * the schedule page. `satisfies` checks the table against Part yet keeps its own keys, so a
 * misspelt part is a type error where it is used. isFee lets an empty text through as well,
 * because Number('') is 0; other texts must be zero or readable by readAmount.
 */
import {readAmount} from '../core/money/amounts';
import type {PlainRoute} from '../core/routes/openRoute';
import type {FormField} from '../core/ui/Form';

export type Values = Record<string, any>;
export type Part = {title: string; question: string; fields: readonly FormField<Values>[]; /** Where "Skip" leads. */ next: PlainRoute};

/** Patients would read no fee in "1,000", and couldn't book. */
export const isFee = (text: string) => Number(text) === 0 || readAmount(text) !== null;
/**
 * `as const` keeps the kind as the literal 'amount'. It would otherwise widen to string, and the
 * fees could fail the check against Part.
 */
const fee = (name: string, label: string) => ({name, label, kind: 'amount'}) as const;

/** The parts of a doctor's record, in the order in which "Skip" leads through them. */
export const parts = {
  basic: {
    title: 'Basic Information Edit',
    question: 'Are you sure want to edit your Basic profile?',
    fields: [
      {name: 'name', label: 'Name'},
      {name: 'designation', label: 'Designation', placeholder: 'Designations'},
      {name: 'work_place', label: 'Work Place'},
      {name: 'training', label: 'Training', kind: 'long'},
      {name: 'bmdc_no', label: 'BMDC No'},
    ],
    next: 'DoctorExperienceInfoScreen',
  },
  experience: {
    title: 'Experience Information Edit',
    question: 'Are you sure want to edit your Experience Details?',
    fields: [
      {name: 'experience_year', label: 'Years Of Experience', kind: 'digits'},
      {name: 'experience_details', label: 'Experience Details', kind: 'long'},
    ],
    next: 'DoctorMySelfInfoScreen',
  },
  myself: {
    title: 'Myself Information Edit',
    question: 'Are you sure want to edit your Myself Information?',
    fields: [{name: 'myself', label: 'Myself Information', placeholder: 'Myself Information Details', kind: 'long'}],
    next: 'DoctorFeesInfoScreen',
  },
  fees: {
    title: 'Determination of Fees Edit',
    question: 'Are you sure want to edit your Fees?',
    fields: [
      fee('new_patient_fees', 'New Patient Fees'),
      fee('discount', 'New Patient Discount'),
      fee('old_patient_fees', 'Old Patient Fees'),
      fee('report_fees', 'Report Fees'),
      fee('consaltation_fees', 'Consultation Fees'),
      fee('foloup_fees', 'Follow Up Fees'),
    ],
    next: 'DoctorScheduleInfoScreen',
  },
} satisfies Record<string, Part>;
