import { deptTreeQuery } from '@/api/role'
import { answer } from './core/answer'
import { departmentTrees } from './sample/staff'

answer(deptTreeQuery, (_, { company }) => departmentTrees[company.id] ?? [])
