/*
 * Keeps dealer certifications in one collection keyed by company, and moves them on when they are
 * read. Submitting a form stores it as pending; the outcome is worked out by a later detail
 * request, which writes it into the same record.
 */
import { type DealerCertification, detailQuery, registAuth } from '@/api/certification'
import { answer, refuse } from './core/answer'
import { readGroups } from './core/files'
import { type Owned, Records, without } from './core/records'
import { isDecided, isSentBack, type Review } from './core/reviews'
import { inDigits } from './core/time'
import { sampleCertifications } from './sample/certifications'

const certifications = new Records<DealerCertification & Owned & Review>('compId', sampleCertifications)

answer(detailQuery, (_, { company }) => {
  const certification = certifications.get(company.id)
  if (!certification) return null
  // A pending record gets its outcome here, once. As the status is then no longer "P", later reads
  // return the stored result.
  if (certification.status === 'P' && isDecided(certification)) {
    const isRejected = isSentBack(certification.compName, certification.legalBehalf)
    Object.assign(
      certification,
      isRejected ? { status: 'F', auditRemark: '营业执照与填写信息不一致' } : { status: 'S' },
    )
  }
  return without(certification, 'compId', 'looks')
})

answer(registAuth, ({ kvrsFileDtoList, ...form }, { company }) => {
  // Just a pending application blocks a new one; after "F" or "S" the form may be sent again.
  if (certifications.get(company.id)?.status === 'P') refuse('认证审核中，请勿重复提交')
  if (!form.compName || !form.socialCreditCode) refuse('请完善主体信息')
  // The fixed fields stand after the spread form, so a status or remark sent along with it cannot
  // win.
  certifications.add({
    ...form,
    businessTermSt: inDigits(form.businessTermSt),
    businessTermEd: inDigits(form.businessTermEd),
    kvrsFileDtoList: readGroups(kvrsFileDtoList),
    compId: company.id,
    status: 'P',
    auditRemark: undefined,
    looks: 0,
  })
})
